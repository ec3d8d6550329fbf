-- The Last Word
local s = GetID()

function s.halfLife(_, p) Duel.PayLife(p, Duel.GetLP(p) // 2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = function() return Duel.IsChainActivation() end,
    cost = s.halfLife,
    operation = function()
      local card = Duel.GetChainCard()
      if Duel.NegateActivation() then Duel.Destroy(card) end
    end,
  })
  c:RegisterEffect(Effect.Activation{
    event = EVENT_SUMMONING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    cost = s.halfLife,
    operation = function() Duel.NegateSummon(REASON_DESTROY) end,
  })
end
