-- Inspector of Weights and Measures
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_NORMAL_SUMMONED, range = LOCATION_HAND,
    filter = function() return Duel.CountCards(c:GetControler(), LOCATION_MZONE) > 0 end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 1},
    filter = function(m) return m:IsLocation(LOCATION_MZONE) and m:IsSpecialSummoned() end,
  })
end
