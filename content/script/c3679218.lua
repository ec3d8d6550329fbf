-- Bad Dream of the Well
local s = GetID()

local SLEEPWALKER = 4055337

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:GetLink() == 2 and m:IsLinkRace(RACE_FIEND) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1, cost = aux.DiscardCost(),
  }, aux.Summons(function(m) return m:IsCode(SLEEPWALKER) end, LOCATION_DECK)))
end
