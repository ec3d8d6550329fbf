-- The Thirteenth Guest
local s = GetID()

function s.isDiner(m) return m:IsAttribute(ATTRIBUTE_LIGHT | ATTRIBUTE_DARK) end

function s.initial_effect(c)
  aux.AddSynchroMixProcedure(c, s.isDiner, nil, nil, s.isDiner, 1, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.Banishes(nil, 0, LOCATION_ONFIELD)))
end
