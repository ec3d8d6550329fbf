-- Edgeaura Steward of the Sparks
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardCost(aux.IsEdgeauraOrWyrm),
  }, aux.Then(aux.SummonsItself(), aux.MakesGlint())))
  aux.AddSynchroMaterialEffect(c, {category = CATEGORY_DAMAGE, operation = function(_, p) Duel.Damage(1 - p, 1000) end})
end
