-- Onlooker Who Knows Better
local s, id = GetID()

function s.isLink(m) return m:IsType(TYPE_LINK) end
function s.filter(m) return m:IsMonster() and m:IsRace(RACE_CYBERSE) and m:IsAttackBelow(2000) end
function s.possible(e, p) return aux.CanSummonSelf(e) and Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isLink, LOCATION_MZONE), possible = s.possible,
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.SpecialSummon(e:GetTargets(), p) end end,
  }, aux.Revives(s.filter)))
end
