-- Falcryne Sealwax
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x19D) and m:IsLevelBelow(4) end)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(s.filter, LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p, POS_FACEUP_DEFENSE) end,
  })
end
