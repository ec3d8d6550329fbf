-- Locksmith with the Last Key
local s = GetID()

function s.isLink(m) return m:IsType(TYPE_LINK) end

function s.boost(e)
  local link = e:GetTargets():First()
  if link and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 600 * link:GetLink(), RESET_LEAVE) end
end

function s.isKey(m, e) return s.isLink(m) and m:IsAbleToRemove() and not e:GetHandler():HasFlagEffect(m:GetAttribute()) end

function s.pay(e, p)
  local key = Duel.Select(SELECT_BANISH, p, s.isKey, LOCATION_MZONE | LOCATION_GRAVE, 0, 1, 1, e:GetHandler(), e):First()
  e:GetHandler():RegisterFlagEffect(key:GetAttribute(), RESET_PHASE + PHASE_END)
  Duel.Banish(key)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), target = aux.Target(s.isLink, LOCATION_GRAVE, 0),
    operation = s.boost,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, category = CATEGORY_DESTROY, cost = {can = aux.Exists(s.isKey, LOCATION_MZONE | LOCATION_GRAVE), act = s.pay},
    possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD)) end,
  })
end
