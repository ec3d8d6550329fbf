-- Grown Overnight
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, possible = aux.CanSummonTokens(211021, 2),
    operation = function(_, p) aux.SummonTokens(p, 211021, 2, POS_FACEUP_DEFENSE) end,
  })
end
