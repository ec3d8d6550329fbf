-- Downdraught
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.ControlsRace(RACE_DRAGON)}, aux.DestroysAll(Card.IsFacedown, 0, LOCATION_SZONE)))
end
