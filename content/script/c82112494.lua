-- Ironronin Whistling Kettle
local s, id = GetID()

function s.isPartner(m) return aux.IsIronronin(m) and m:IsType(TYPE_PENDULUM) and not m:IsCode(id) end

function s.callPartner(e, p)
  local partner = aux.HasFreeScale(e, p) and Duel.Select(SELECT_TO_FIELD, p, s.isPartner, LOCATION_DECK, 0):First()
  if not partner or not Duel.PlaceScale(partner) then return end
  aux.SummonSelf()(e, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    possible = aux.AND(aux.HasFreeScale, aux.CanSummonSelf, aux.Exists(s.isPartner, LOCATION_DECK)), operation = s.callPartner,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_USED_AS_MATERIAL, desc = 1, count = 1, key = 2, condition = function() return c:IsReason(REASON_SYNCHRO) end,
    possible = aux.HasFreeScale, operation = function(e) if e:IsRelated(c) then Duel.PlaceScale(c) end end,
  })
end
