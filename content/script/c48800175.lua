-- Whistle across the Tarn
local s = GetID()

function s.isGreat(m) return m:IsRace(RACE_DRAGON) and m:IsLevel(8) and m:IsAttackAbove(3000) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    cost = aux.DiscardCost(), operation = function(_, p) aux.Search(p, s.isGreat, LOCATION_DECK, 1, 2) end,
  }, aux.Searches(s.isGreat)))
end
