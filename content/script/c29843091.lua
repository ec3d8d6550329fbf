-- Smoke Children
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON,
    possible = aux.CanSummonTokens(id + 1, 3, true),
    operation = function(_, p) aux.SummonTokens(1 - p, id + 1, 3, POS_FACEUP_DEFENSE) end,
  })
end
