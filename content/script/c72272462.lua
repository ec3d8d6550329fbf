-- Murkcrown Dowager
local s = GetID()

function s.isMurkcrown(m) return m:IsMonster() and m:IsSetCard(0x164) end
function s.isCowed(m) return aux.HasAttack(m) and not (m:IsType(TYPE_FUSION) and m:IsLevelAbove(8)) end

function s.glare(_, p)
  for m in Duel.Find(s.isCowed, p, LOCATION_MZONE, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_SET_ATTACK, 0) end
end

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, s.isMurkcrown, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT | ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, times = TIMING_MAIN_PHASE_ENDS, condition = aux.InMainPhase,
    possible = aux.Exists(s.isCowed, LOCATION_MZONE, LOCATION_MZONE), operation = s.glare,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 2,
  }, aux.SearchesOrSummons(function(m) return s.isMurkcrown(m) or m:IsCode(68468459) end)))
end
