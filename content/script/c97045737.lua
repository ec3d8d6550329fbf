-- Vorrane Injunction
local s = GetID()

function s.isNuisance() return aux.LinkWould(CATEGORY_DESTROY | CATEGORY_BANISH | CATEGORY_DRAW | CATEGORY_DAMAGE) end

function s.isBarred(m) return m:IsAttribute(ATTRIBUTE_WATER | ATTRIBUTE_FIRE | ATTRIBUTE_DARK) end

function s.initial_effect(c)
  aux.AddBylaw(c, {
    event = EVENT_CHAINING, category = CATEGORY_NEGATE, condition = aux.AnswersOpponent(s.isNuisance), operation = function() Duel.NegateEffect() end,
  }, aux.Exists(nil, 0, LOCATION_ONFIELD), s.isBarred, 2)
end
