-- Spindrel Snarl
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) and card:IsFaceup() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_LINKS_CANNOT_BE_NEGATED, targetRange = {LOCATION_ONFIELD, 0}, filter = s.isKin})
  for _, kind in ipairs {Effect.Activation, Effect.Quick} do
    c:RegisterEffect(kind({
      desc = 1, count = 1, countsNegated = true, key = 1, condition = aux.AnswersOpponent(aux.IsMonsterEffect), cost = aux.SendCost(s.isKin, LOCATION_ONFIELD),
    }, aux.CountersAndDestroys()))
  end
  c:RegisterEffect(Effect.Activation{desc = 0})
end
