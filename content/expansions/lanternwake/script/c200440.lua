-- Lanternwake Moth-Catcher
local s = GetID()

local LANTERNWAKE = 0x1dd

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_BANISH | CATEGORY_FROM_DECK | CATEGORY_DRAW, draws = 2, -- the first one is banished
    possible = function(_, p) return Duel.GetTopCards(p, 1):Any(Card.IsAbleToRemove) end,
    operation = function(_, p)
      local top = Duel.GetTopCards(p, 1)
      if Duel.Banish(top) > 0 and top:First():IsSetCard(LANTERNWAKE) then Duel.Draw(p, 1) end
    end,
  })
end
