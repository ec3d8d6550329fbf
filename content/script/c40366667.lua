-- Not in This Parish
local s, id = GetID()

function s.isUnwelcome() return Duel.GetChainCategory() & (CATEGORY_SPECIAL_SUMMON | CATEGORY_SEARCH | CATEGORY_FROM_DECK) ~= 0 end
function s.isBarred(m) return m:IsMonster() and m:IsAttribute(ATTRIBUTE_EARTH | ATTRIBUTE_WIND | ATTRIBUTE_LIGHT) end

function s.operation(e, p)
  Duel.NegateEffect()
  if not aux.WasPlayedFromHand(e) then return end
  aux.Forbid(p, EFFECT_CANNOT_ACTIVATE, s.isBarred, {RESET_PHASE + PHASE_END, 2})
  Duel.AddPlayerHint(p, aux.Stringid(id, 2), 2)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, count = 1, key = 1, category = CATEGORY_NEGATE, condition = aux.AnswersOpponent(s.isUnwelcome),
    possible = aux.Exists(nil, 0, LOCATION_ONFIELD), operation = s.operation,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND})
end
