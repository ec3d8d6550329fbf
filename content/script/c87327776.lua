-- Cinderkin Colt
local s = GetID()

function s.isLevelThree(m) return m:IsMonster() and m:IsLevel(3) end
function s.isKin(m) return m:IsMonster() and m:IsSetCard(0x204) end

s.fare = {
  can = aux.Exists(s.isLevelThree, LOCATION_GRAVE),
  act = function(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, s.isLevelThree, LOCATION_GRAVE, 0), SEQ_DECKSHUFFLE) end,
}

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isLevelThree, 2, 2)
  c:EnableReviveLimit()
  aux.AddCinderkinRelink(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = s.fare}, aux.Summons(s.isKin, LOCATION_DECK, POS_FACEUP_DEFENSE)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_USED_AS_MATERIAL, desc = 1, count = 1, key = 2, condition = function() return c:IsLocation(LOCATION_GRAVE) and c:IsReason(REASON_LINK) end,
  }, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
end
