-- Gloamrig Bare Frame
local s = GetID()

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_SET_RACE] = RACE_SPELL_CASTER, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_DARK, [EFFECT_SET_LEVEL] = 4,
    [EFFECT_SET_BASE_ATTACK] = 1300, [EFFECT_SET_BASE_DEFENSE] = 2000,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, condition = aux.MovedByEffect}, aux.Recovers(aux.AND(Card.IsSpell, aux.IsGloamrig))))
end
