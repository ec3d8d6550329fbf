-- Undertow Verdict
local s = GetID()

function s.condition(_, p)
  return Duel.IsChainActivation() and Duel.Has(function(c) return c:IsFaceup() and c:IsSetCard(0x1D3) end, p, LOCATION_MZONE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY, condition = s.condition, operation = aux.NegateAndDestroy,
  })
end
