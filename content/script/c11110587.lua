-- Mowing to Match Next Door
local s = GetID()

local MOST = 5

function s.excess(p) return math.max(0, math.min(MOST, Duel.CountCards(p, LOCATION_DECK) - Duel.CountCards(p, 0, LOCATION_DECK))) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    possible = function(_, p) return s.excess(p) > 0 end,
    operation = function(_, p) aux.Mill(p, s.excess(p)) end,
  })
end
