-- Wind that Keeps the Dead
local s = GetID()

local EVERYWHERE = LOCATION_DECK | LOCATION_HAND | LOCATION_ONFIELD | LOCATION_EXTRA | LOCATION_OVERLAY

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_GOES_ELSEWHERE, value = LOCATION_REMOVED, targetRange = {EVERYWHERE, EVERYWHERE}})
end
