-- Clear the Line!
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.ControlsRace(RACE_MACHINE)}, aux.Destroys(Card.IsFaceup, 0, LOCATION_MZONE)))
end
