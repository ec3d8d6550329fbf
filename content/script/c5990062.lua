-- Bread for the Night Shift
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW, operation = function(_, p)
      Duel.Recover(p, 1000)
      if Duel.Has(function(m) return m:IsFaceup() and m:IsSetCard(0x1D8) end, p, LOCATION_MZONE) then Duel.Draw(p, 1) end
    end,
  })
end
