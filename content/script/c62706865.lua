-- Tessel Apprentice
local s = GetID()

function s.isPlain(m) return m:IsType(TYPE_NORMAL) and m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Summons(s.isPlain, LOCATION_DECK, POS_FACEUP_DEFENSE)))
end
