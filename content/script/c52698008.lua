-- Bell for the Potboy
local s, id = GetID()

function s.isCyberse(m) return m:IsMonster() and m:IsRace(RACE_CYBERSE) end
function s.isTuner(m) return s.isCyberse(m) and m:IsTuner() end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isCyberse, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, filter = function(m) return m:IsPointedAtBy(c) end, count = 1, key = 1,
    cost = aux.BanishCost(s.isCyberse, LOCATION_GRAVE),
  }, aux.Searches(s.isTuner)))
end
