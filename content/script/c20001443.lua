-- Edgeaura Whetter
local s = GetID()

s.reveal = {
  can = aux.Exists(aux.IsEdgeauraOrWyrm, LOCATION_HAND),
  act = function(_, p) Duel.Reveal(1 - p, Duel.Select(SELECT_REVEAL, p, aux.IsEdgeauraOrWyrm, LOCATION_HAND, 0)) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, cost = s.reveal}, aux.MakesGlint()))
  aux.AddSynchroMaterialEffect(c, aux.Draws(1))
end
