-- Korvath in Company
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFunRep(c, 68468459, function(m) return m:IsRace(RACE_DRAGON) end, 1, 5)
  aux.AddContactFusionProcedure(c, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL, range = LOCATION_MZONE | LOCATION_GRAVE | LOCATION_REMOVED})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, condition = aux.WasSummonedBy(REASON_FUSION), value = function() return c:GetMaterialCount() - 1 end})
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, count = 1, key = 1, condition = aux.EndsTurnOfArrival,
  }, aux.Searches(function(card) return card:IsCode(44362883, 6498706) end)))
end
