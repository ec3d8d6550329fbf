-- Signed and Not Sealed
local s = GetID()

function s.isSigned(m) return m:IsFaceup() and m:IsSetCard(0x19D) and m:IsType(TYPE_SYNCHRO) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = function(_, p) return Duel.IsChainActivation() and Duel.GetChainPlayer() ~= p and Duel.Has(s.isSigned, p, LOCATION_MZONE) end,
    operation = aux.NegateAndDestroy,
  })
end
