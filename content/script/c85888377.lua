-- Xerunet Stone Cat
local s = GetID()

function s.isLastingTrap(card) return card:IsFaceup() and card:IsTrap() and card:IsType(TYPE_CONTINUOUS) end

function s.stare(e, p)
  local count = #Duel.Find(s.isLastingTrap, p, LOCATION_ONFIELD, 0, e:GetHandler())
  if count == 0 then return end
  for card in Duel.Select(SELECT_NEGATE, p, aux.CanBeNegated, 0, LOCATION_ONFIELD, 1, count):Each() do aux.Change(card, EFFECT_NEGATED) end
end

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_ADD_TYPE] = TYPE_NORMAL, [EFFECT_SET_RACE] = RACE_ROCK, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_EARTH,
    [EFFECT_SET_LEVEL] = 4, [EFFECT_SET_BASE_ATTACK] = 1800, [EFFECT_SET_BASE_DEFENSE] = 1200,
  }, {times = TIMING_MAIN_PHASE_ENDS | TIMING_ATTACK | TIMING_END_PHASE, operation = s.stare})
end
