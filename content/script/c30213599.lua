-- Tombwarden Usher
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({cost = aux.TributeSelf}, aux.Destroys(Card.IsFaceup, 0, LOCATION_MZONE)))
end
