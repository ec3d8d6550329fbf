-- Baker before Dawn
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DRAW, draws = function(_, p) return Duel.GetLP(p) + 500 >= 9000 and 1 or 0 end,
    operation = function(_, p)
      Duel.Recover(p, 500)
      if Duel.GetLP(p) >= 9000 then Duel.Draw(p, 1) end
    end,
  })
end
