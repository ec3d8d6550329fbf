-- Edgeaura Grinder
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.BanishCost(aux.IsEdgeauraOrWyrm, LOCATION_GRAVE)}, aux.MakesGlint()))
  aux.AddSynchroMaterialEffect(c, aux.SendsFromDeck(aux.IsEdgeauraOrWyrm))
end
