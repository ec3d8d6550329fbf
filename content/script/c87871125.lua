-- Cinderkin Hearthdog
local s = GetID()

function s.isFire(m) return m:IsAttribute(ATTRIBUTE_FIRE) end
function s.isEmber(m) return s.isFire(m) and not m:IsType(TYPES_EXTRA_DECK) end
function s.isTrick(card) return not card:IsMonster() and card:IsSetCard(0x204) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isFire, 2, 2)
  c:EnableReviveLimit()
  aux.AddCinderkinRelink(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, range = LOCATION_MZONE, count = 1, key = 1, filter = function(m) return m:IsPointedAtBy(c) end,
  }, aux.Searches(s.isEmber, LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2, condition = function() return aux.IsRelinked(c) end}, aux.Searches(s.isTrick, LOCATION_GRAVE)))
end
