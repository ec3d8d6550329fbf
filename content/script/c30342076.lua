-- Cat under the Settle
local s, id = GetID()

function s.isMaterial(m) return m:IsRace(RACE_CYBERSE) and m:GetLevel() > 0 and m:IsLevelBelow(4) end
function s.isQueen(m, _, p) return m:IsControler(p) and m:IsSummonType(REASON_LINK) and m:IsRace(RACE_CYBERSE) and m:GetBaseAttack() == 2300 end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isMaterial, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_GRAVE, filter = s.isQueen, seesEarlier = true, count = 1, key = 1,
  }, aux.SummonsItself()))
end
