-- Bobbin on a Kite String
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, condition = aux.Exists(Card.IsToken, LOCATION_MZONE)}, aux.SummonsItselfUntilBanished()))
end
