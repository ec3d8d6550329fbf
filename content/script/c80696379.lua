-- Usher of the Seventh Row
local s = GetID()

s.places = LOCATION_PZONE | LOCATION_EXTRA

function s.isGuest(m) return m:IsFaceup() and m:IsOriginalType(TYPE_PENDULUM) end

function s.seat(_, p)
  local guest = aux.SummonFrom(p, s.isGuest, s.places):First()
  if guest and guest:IsLocation(LOCATION_MZONE) then aux.Change(guest, EFFECT_SET_LEVEL, 7, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), operation = s.seat,
  }, aux.Summons(s.isGuest, s.places)))
end
