-- Cinderkin Chimney Lion
local s = GetID()

function s.isFire(m) return m:IsAttribute(ATTRIBUTE_FIRE) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isFire, 2, 3)
  c:EnableReviveLimit()
  aux.AddCinderkinRelink(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK)}, aux.ReturnsToDeck(nil, 0, LOCATION_SPELLTRAP)))
end
