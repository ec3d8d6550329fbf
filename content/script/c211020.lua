-- Thornwick Hedgeling
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_SPECIAL_SUMMON, possible = aux.CanSummonTokens(id + 1),
    operation = function(_, p) aux.SummonTokens(p, id + 1) end,
  })
end
