-- Glasswright Colossus, Heart of Sand
local s = GetID()

function s.strength(c)
  return 500 * Duel.Find(Card.IsSetCard, c:GetControler(), LOCATION_GRAVE, 0, nil, 0x1DA):Count()
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_BASE_ATTACK, value = s.strength})
end
