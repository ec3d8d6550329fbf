-- The Suit of Armour Coughs
local s = GetID()

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_SET_RACE] = RACE_WARRIOR, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_EARTH, [EFFECT_SET_LEVEL] = 4,
    [EFFECT_SET_BASE_ATTACK] = 1800, [EFFECT_SET_BASE_DEFENSE] = 1000,
  })
end
