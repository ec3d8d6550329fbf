-- Well of Forgetting
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_DRAW,
    cost = {
      can = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 10 end,
      act = function(_, p) Duel.Banish(Duel.GetTopCards(p, 10), POS_FACEDOWN) end,
    },
    possible = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 12 end,
    operation = function(_, p) Duel.Draw(p, 2) end,
  })
end
