-- Tessel Bull
local s = GetID()

function s.initial_effect(c)
  local function isInPattern(m) return m:IsPointedAtBy(c) end
  aux.AddLinkProcedure(c, nil, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 500 * #Duel.Find(isInPattern, 0, LOCATION_MZONE, LOCATION_MZONE) end})
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent(), cost = aux.TributeCost(isInPattern)}, aux.CountersAndDestroys()))
end
