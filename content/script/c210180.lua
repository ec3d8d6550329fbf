-- Returned to Sender
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(function(m) return m:IsSetCard(0x19D) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
