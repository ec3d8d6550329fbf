-- Tessel Offcut
local s, id = GetID()

function s.isCyberse(m) return m:IsFaceup() and m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isCyberse, LOCATION_MZONE)}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.CameFromField}, aux.MakesToken(id + 1)))
end
