-- Clerk Who Counts the Chimes
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, filter = function(m) return m ~= c and m:IsSummonType(REASON_SYNCHRO) end,
  }, aux.Draws(1)))
end
