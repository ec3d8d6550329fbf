-- Sluice at the Top of the Dale
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 12, 2)
  aux.AddXyzOverlay(c, function(m) return m:IsType(TYPE_XYZ) and m:HasAttacked() end, {condition = function() return Duel.GetPhase() == PHASE_MAIN2 end})
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    category = CATEGORY_TO_GRAVE, cost = aux.DetachCost(2), possible = aux.Exists(nil, LOCATION_ONFIELD, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToGrave(Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Without(c)) end,
  })
end
