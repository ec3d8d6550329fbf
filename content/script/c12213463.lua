-- Gentleman Who Cuts In
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(aux.AND(Card.IsFaceup, Card.IsTuner), LOCATION_MZONE),
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Revives(function(m) return m:IsTuner() and m:IsLevel(3) end)))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf,
  }, aux.Searches(function(m) return m:IsRace(RACE_FAIRY) and m:IsLevel(4) end)))
end
