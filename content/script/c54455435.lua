-- Veyrn Goose Girl
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED}, aux.Summons(aux.AND(aux.IsVeyrn, Card.IsTuner), LOCATION_DECK)))
end
