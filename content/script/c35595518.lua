-- Tessel Trowel-Hand
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = aux.HasNoMonsters})
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DiscardCost()}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
