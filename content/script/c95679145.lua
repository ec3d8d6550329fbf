-- Creedmark Parson, Clearing the Attic
local s = GetID()

function s.clear(_, p)
  Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_EXTRA, 0))
  aux.CloseExtraDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.BanishCost(function(m) return m:IsType(TYPES_EXTRA_DECK) end, LOCATION_GRAVE),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, category = CATEGORY_TO_GRAVE, possible = aux.Exists(nil, LOCATION_EXTRA), operation = s.clear,
  })
end
