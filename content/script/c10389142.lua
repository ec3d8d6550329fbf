-- Thistle Gone to Seed
local s, id = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLevel(7) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    possible = aux.CanSummonTokens(id + 1), operation = function(_, p) aux.SummonTokens(p, id + 1, 5, nil, true) end,
  })
end
