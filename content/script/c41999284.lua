-- Cinderling on the Candle-End
local s = GetID()

function s.isLevelOne(m) return m:IsLevel(1) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isLevelOne, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, cost = aux.TributeSelf,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function() Duel.NegateAttack() end,
  })
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, cost = aux.TributeCost(s.isLevelOne),
  }, aux.SummonsItself()))
end
