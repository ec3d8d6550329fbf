-- Pallidrake Hailstorm
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, condition = aux.IsFighting, cost = aux.DetachCost(1),
    operation = function(e) if e:IsRelated(c) then aux.Change(c, EFFECT_ADD_ATTACK, 1500) end end,
  })
end
