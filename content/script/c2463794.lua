-- Chandler's Snuffer
local s = GetID()

function s.isMaterial(m) return m:IsRace(RACE_FIEND) and m:IsAttribute(ATTRIBUTE_LIGHT) end

function s.equip(e)
  local bearer = e:GetTargets():First()
  if bearer and e:IsRelated(e:GetHandler()) then Duel.Equip(e:GetHandler(), bearer) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isMaterial, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.TributeSelf}, aux.Summons(aux.IsLightFiend, LOCATION_HAND | LOCATION_DECK)))
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_ITSELF, possible = aux.HasSpellZone,
    target = aux.Target(aux.AND(Card.IsFaceup, aux.IsLightFiend), LOCATION_MZONE, 0, 1, 1, SELECT_EQUIP), operation = s.equip,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 600, targetRange = EQUIPPED})
end
