-- Borrowed Lantern
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    draws = 1, category = CATEGORY_DRAW,
    operation = function(_, p)
      Duel.Recover(1 - p, 1000)
      Duel.Draw(p, 1)
    end,
  })
end
