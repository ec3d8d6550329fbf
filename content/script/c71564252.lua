-- Customs Man of the Storm
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SEARCH, targetRange = {1, 1}})
  c:RegisterEffect(Effect.Quick{
    event = EVENT_SUMMONING, category = CATEGORY_NEGATE | CATEGORY_DESTROY, cost = aux.TributeSelf,
    filter = function(m, _, p) return m:IsSummonPlayer(1 - p) and m:IsReason(REASON_SP_SUMMON) end,
    operation = function() Duel.NegateSummon(REASON_DESTROY) end,
  })
end
