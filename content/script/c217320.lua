-- Well with an Opinion
local s = GetID()

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_SET_RACE] = RACE_AQUA, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_WATER, [EFFECT_SET_LEVEL] = 4,
    [EFFECT_SET_BASE_ATTACK] = 0, [EFFECT_SET_BASE_DEFENSE] = 2400,
  })
  c:RegisterEffect(Effect.Trigger{ -- also when the attack was the end of it
    event = EVENT_DAMAGE_STEP_ENDS, any = true, range = 0, must = true, category = CATEGORY_TO_DECK,
    condition = function()
      local isSilent = c:IsLocation(LOCATION_ONFIELD) and c:IsDisabled() or not c:IsLocation(LOCATION_ONFIELD) and c:WasNegated()
      return not isSilent and Duel.GetAttackTarget() == c and aux.FoeOf(c) ~= nil
    end,
    operation = function() Duel.SendToDeck(Duel.GetAttacker(), SEQ_DECKBOTTOM) end,
  })
end
