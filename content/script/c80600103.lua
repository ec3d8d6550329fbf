-- The Old Uniform Still Fits
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.HasZone,
    target = aux.Target(aux.CanSummon(function(m) return m:IsType(TYPE_NORMAL) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
