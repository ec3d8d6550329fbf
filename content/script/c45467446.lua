-- Pallidrake Mist, Mostly Dragon
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_TYPE, value = TYPE_NORMAL, range = LOCATION_GRAVE})
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = TEXT_ALWAYS_ASK,
  }, aux.Banishes(nil, 0, LOCATION_SPELLTRAP)))
  c:RegisterEffect(Effect.Quick({desc = 1, cost = aux.TributeSelf}, aux.Summons(function(m) return m:IsCode(89631139) end, LOCATION_HAND)))
end
