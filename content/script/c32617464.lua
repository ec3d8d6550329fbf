-- Tessel Watchdog
local s = GetID()

function s.isCyberse(m) return m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isCyberse, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent(Card.IsTrap)}, aux.Counters()))
end
