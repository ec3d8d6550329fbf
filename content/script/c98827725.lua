-- Coat That Stood Up
local s = GetID()

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_ADD_TYPE] = TYPE_NORMAL, [EFFECT_SET_RACE] = RACE_WARRIOR, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_DARK,
    [EFFECT_SET_LEVEL] = 4, [EFFECT_SET_BASE_ATTACK] = 0, [EFFECT_SET_BASE_DEFENSE] = 300,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_USABLE_WHEN_SET,
    condition = function(_, p) return not Duel.Has(Card.IsTrap, p, LOCATION_GRAVE) end,
  })
end
