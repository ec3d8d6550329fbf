-- Weepwater Widower of the Weir
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 73956664, function(m) return m:IsRace(RACE_AQUA) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.ReturnsToDeck(nil, 0, LOCATION_ONFIELD)))
  aux.AddWeepwaterTrigger(c, {}, aux.Then(aux.SummonsItself(), aux.SendsFromDeck(aux.IsWeepwater)))
end
