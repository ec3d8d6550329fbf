-- Tessel Pattern Book
local s = GetID()

function s.isCyberse(m) return m:IsFaceupEx() and m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.SendCost(s.isCyberse, LOCATION_HAND | LOCATION_MZONE)}, aux.Draws(2)))
end
