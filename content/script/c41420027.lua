-- The Last Word
local s = GetID()

function s.halfLife(_, p) Duel.PayLife(p, Duel.GetLP(p) // 2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = function() return Duel.IsChainActivation() end,
    cost = s.halfLife,
    operation = aux.NegateAndDestroy,
  })
  c:RegisterEffect(Effect.Activation{
    event = EVENT_SUMMONING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    cost = s.halfLife,
    operation = function() Duel.NegateSummon(REASON_DESTROY) end,
  })
end
