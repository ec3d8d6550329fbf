-- Bad Dream of Thatch
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1, cost = aux.DiscardCost(),
  }, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
