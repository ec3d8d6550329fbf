-- Angel with a Spade
local s = GetID()

function s.isUsedOffField()
  return Duel.GetChainLocation() & (LOCATION_HAND | LOCATION_GRAVE) ~= 0 and not Duel.IsChainActivation()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_TO_HAND,
    condition = aux.AnswersOpponent(s.isUsedOffField), possible = aux.CanSummonSelf,
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.SendToHand(e:GetTargets()) end end,
  }, aux.ReturnsToHand(function(m) return m:IsSpecialSummoned() end, 0, LOCATION_MZONE)))
  aux.AddDiggingAngel(c)
end
