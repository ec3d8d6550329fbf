-- Roll Call at the Lych-Gate
local s = GetID()

function s.isVigil(c) return c:IsSetCard(0x1D5) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK | CATEGORY_DRAW, possible = aux.Exists(s.isVigil, LOCATION_DECK),
    draws = function(_, p) return Duel.Has(s.isVigil, p, LOCATION_GRAVE, 0, 4) and 2 or 1 end,
    operation = function(_, p)
      if aux.SendFromDeck(p, s.isVigil) and Duel.Has(s.isVigil, p, LOCATION_GRAVE, 0, 5) then Duel.Draw(p, 1) end
    end,
  })
end
