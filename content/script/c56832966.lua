-- Hollow Vigil Lamplighter
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, condition = aux.IsFighting, cost = aux.DetachCost(2),
    operation = function() aux.Change(c, EFFECT_ADD_ATTACK, 2500, RESET_BATTLE) end,
  })
end
