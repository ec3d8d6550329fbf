-- Five o'Clock Coach
local s = GetID()

function s.filter(m) return m:IsMonster() and m:IsLevel(5) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({desc = 0, count = 1, cost = aux.DetachCost(1)}, aux.Searches(s.filter)))
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsReason(REASON_DESTROY) and c:IsPreviousLocation(LOCATION_MZONE) end,
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(POS_FACEUP_DEFENSE),
  })
end
