-- Loose Star
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_BANISH,
    condition = function(_, p)
      return aux.IsMonsterEffect() and Duel.Has(function(card) return card:IsSetCard(0x1D6) end, p, LOCATION_PZONE, 0, 2)
    end,
    operation = function() aux.NegateAnd(Duel.Banish, Duel.NegateEffect) end,
  })
end
