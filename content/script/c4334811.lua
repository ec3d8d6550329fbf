-- Rag-and-Bolt Man
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED},
  }, aux.SendsFromDeck(function(m) return m:IsRace(RACE_MACHINE) end)))
end
