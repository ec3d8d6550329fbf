-- Edgeaura Steward of the Sparks
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardCost(aux.IsEdgeauraOrWyrm),
    operation = function(e, p) if aux.SummonSelf()(e, p) then aux.MakesGlint().operation(e, p) end end,
  }, aux.SummonsItself()))
  aux.AddSynchroMaterialEffect(c, {category = CATEGORY_DAMAGE, operation = function(_, p) Duel.Damage(1 - p, 1000) end})
end
