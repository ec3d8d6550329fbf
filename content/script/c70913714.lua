-- Whirligig Kite, All Tangled
local s = GetID()

function s.tangle(e)
  local caught = e:GetTargets():First()
  if caught and caught:IsFaceup() and e:IsRelated(e:GetHandler()) then Duel.Equip(e:GetHandler(), caught) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_MZONE, possible = aux.HasSpellZone, operation = s.tangle,
    target = aux.Target(function(m) return m:IsFaceup() and m:GetAttack() > c:GetAttack() end, 0, LOCATION_MZONE, 1, 1, SELECT_EQUIP),
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = -1500, range = LOCATION_SZONE, targetRange = EQUIPPED})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, range = LOCATION_SZONE, targetRange = EQUIPPED})
  c:RegisterEffect(Effect.Trigger({
    desc = 1, event = EVENT_DESTROYED, must = true, condition = function() return c:IsPreviousLocation(LOCATION_SZONE) and c:IsReason(REASON_EFFECT) end,
  }, aux.SummonsItself()))
end
