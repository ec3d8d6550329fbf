-- Falcryne Quillmother
local s = GetID()

function s.isFalcryne(m) return m:IsSetCard(0x19D) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_NEGATE,
    condition = function(_, p) return Duel.IsChainActivation() and Duel.GetChainPlayer() ~= p end,
    cost = aux.SendSelf, possible = aux.AnswersAnEffect, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, range = LOCATION_HAND, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON,
    condition = aux.Exists(s.isFalcryne, LOCATION_GRAVE, 0, 4), possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
