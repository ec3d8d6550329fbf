-- Duskplume Outrider
local s = GetID()

function s.isAlone(e, p) return aux.HasNoMonsters(e, p) and Duel.CountCards(p, 0, LOCATION_MZONE) > 0 end

function s.rally(e, p)
  if e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 600 * #Duel.Find(aux.IsFaceupDuskplume, p, LOCATION_MZONE)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_MAY_SKIP_TRIBUTES, range = LOCATION_HAND, condition = s.isAlone})
  c:RegisterEffect(Effect.Ignition{count = 1, operation = s.rally})
end
