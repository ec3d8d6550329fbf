-- Fetterless, the Whole Yard Loose
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4, function(g) return g:Any(Card.IsType, TYPE_LINK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, count = 1, key = 1,
    filter = function(card) return card ~= c and card:IsReason(REASON_EFFECT) end,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED_BY_BATTLE, desc = 1, count = 1, key = 1,
    filter = function(m) return m ~= c end,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, desc = 2, count = 1, key = 1, condition = aux.AnyPhase(PHASE_END),
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
