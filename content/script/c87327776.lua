-- Cinderkin Colt
local s = GetID()

function s.isLevelThree(m) return m:IsMonster() and m:IsLevel(3) end
function s.isKin(m) return m:IsMonster() and m:IsSetCard(0x204) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isLevelThree, 2, 2)
  c:EnableReviveLimit()
  aux.AddCinderkinRelink(c)
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, cost = aux.ShuffleBackCost(s.isLevelThree, LOCATION_GRAVE),
  }, aux.Summons(s.isKin, LOCATION_DECK, POS_FACEUP_DEFENSE)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_USED_AS_MATERIAL, desc = 1, count = 1, key = 2, condition = function() return c:IsLocation(LOCATION_GRAVE) and c:IsReason(REASON_LINK) end,
  }, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
end
