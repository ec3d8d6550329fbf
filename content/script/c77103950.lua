-- Weepwater Vale
local s, id = GetID()

function s.search(_, p)
  if Duel.Has(aux.CanSearch(aux.IsWeepwaterMonster), p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then
    aux.Search(p, aux.IsWeepwaterMonster)
  end
end

function s.hasDrainedAway(m, _, p)
  return aux.IsWeepwaterMonster(m) and m:IsPreviousControler(p) and m:IsPreviousLocation(LOCATION_MZONE | LOCATION_GRAVE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 2, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, operation = s.search})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 500, targetRange = {LOCATION_MZONE, 0},
    filter = function(m) return m:IsType(TYPE_FUSION) or aux.IsWeepwater(m) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_DECK, filter = s.hasDrainedAway, desc = 1, count = 1, key = 2,
  }, aux.Destroys(nil, LOCATION_ONFIELD, LOCATION_ONFIELD)))
end
