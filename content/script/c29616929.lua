-- Soft Ground for Show-Offs
local s = GetID()

function s.isShowOff(m) return m:IsLocation(LOCATION_MZONE) and m:IsSpecialSummoned() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.AnswersOpponent(s.isShowOff)}, aux.CountersAndDestroys()))
end
