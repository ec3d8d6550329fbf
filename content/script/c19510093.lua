-- Ironronin Old Boiler
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_PZONE, desc = TEXT_ADD_TO_HAND, count = 1, key = 1, condition = aux.Exists(aux.AND(Card.IsFaceup, aux.IsIronronin), LOCATION_MZONE),
  }, aux.Searches(aux.IsIronroninSpare)))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER, range = LOCATION_MZONE})
end
