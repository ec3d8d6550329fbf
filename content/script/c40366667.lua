-- Not in This Parish
local s = GetID()

function s.isUnwelcome() return aux.LinkWould(CATEGORY_SPECIAL_SUMMON | CATEGORY_SEARCH | CATEGORY_FROM_DECK) end

function s.isBarred(m) return m:IsAttribute(ATTRIBUTE_EARTH | ATTRIBUTE_WIND | ATTRIBUTE_LIGHT) end

function s.initial_effect(c)
  aux.AddBylaw(c, {
    event = EVENT_CHAINING, category = CATEGORY_NEGATE, condition = aux.AnswersOpponent(s.isUnwelcome),
    possible = aux.Exists(nil, 0, LOCATION_ONFIELD), operation = function() Duel.NegateEffect() end,
  }, nil, s.isBarred, 2)
end
