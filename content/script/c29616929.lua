-- Soft Ground for Show-Offs
local s = GetID()

function s.isShowOff() return Duel.GetChainLocation() == LOCATION_MZONE and Duel.WasChainSpecialSummoned() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.AnswersOpponent(s.isShowOff)}, aux.CountersAndDestroys()))
end
