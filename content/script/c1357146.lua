-- Bogleap, Third Time Lucky
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = aux.Exists(Card.IsMonster, LOCATION_GRAVE, 0, 2),
  }, aux.SummonsItself()))
end
