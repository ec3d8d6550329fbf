-- Thornwick Kissing Gate
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkRace(RACE_PLANT) and m:IsLevelBelow(4) and not m:IsToken() end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    condition = aux.WasSummonedBy(REASON_LINK), possible = aux.CanSummonTokens(211021),
    operation = function(_, p) aux.SummonTokens(p, 211021) end,
  })
end
