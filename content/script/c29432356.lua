-- Auralith Pitch-Stone
local s, id = GetID()

function s.isOther(m) return aux.IsAuralithMonster(m) and m:IsType(TYPE_PENDULUM) and not m:IsCode(id) end

function s.tune(e, p)
  local model = aux.SendFromDeckToExtra(p, s.isOther, aux.Stringid(id, 1))
  if model and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_SET_SCALE, model:GetLeftScale()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{range = LOCATION_PZONE, count = 1, category = CATEGORY_FROM_DECK, possible = aux.Exists(s.isOther, LOCATION_DECK), operation = s.tune})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, range = LOCATION_MZONE, value = 500, condition = aux.Exists(nil, LOCATION_PZONE)})
end
