-- Bread for the Night Shift
local s = GetID()

function s.isMoorwatch(m) return m:IsFaceup() and m:IsSetCard(0x1D8) end
function s.draws(_, p) return Duel.Has(s.isMoorwatch, p, LOCATION_MZONE) and 1 or 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW, draws = s.draws,
    operation = function(e, p)
      Duel.Recover(p, 1000)
      Duel.Draw(p, s.draws(e, p))
    end,
  })
end
