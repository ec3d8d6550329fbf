-- Voltwyrm Forked Thrice
local s, id = GetID()

function s.isCopy(card) return card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, cost = aux.DiscardSelf, operation = function(_, p) aux.Search(p, s.isCopy, LOCATION_DECK, 1, 2) end,
  }, aux.Searches(s.isCopy)))
end
