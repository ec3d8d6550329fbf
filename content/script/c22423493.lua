-- Rummager in the Cart Shed
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), desc = 1, count = 1, key = 1,
  }, aux.Searches(function(m) return m:IsRace(RACE_MACHINE) end)))
end
