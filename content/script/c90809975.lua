-- Croakmire Lord Mayor
local s = GetID()

function s.isAqua(m) return m:IsRace(RACE_AQUA) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, s.isAqua, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, condition = aux.AnyPhase(PHASE_STANDBY), cost = aux.DetachCost(1),
  }, aux.Summons(aux.IsBogleap, LOCATION_DECK)))
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, key = 1, condition = aux.AnswersOpponent(), cost = aux.SendCost(aux.AND(Card.IsFaceupEx, aux.IsBogleap), LOCATION_HAND | LOCATION_MZONE),
  }, aux.Counters()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 2, condition = aux.CameFromField}, aux.Recovers(s.isAqua)))
end
