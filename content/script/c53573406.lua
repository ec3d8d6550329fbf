-- Fiddler in a False Nose
local s = GetID()

function s.operation(e, p)
  Duel.SpecialSummon(e:GetTargets(), p)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsType(TYPE_LINK) end)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true, operation = s.operation,
  }, aux.Revives(function(m) return m:IsLevel(4) and not m:IsTuner() end)))
end
