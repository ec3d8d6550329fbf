-- Cinderling on the Candle-End
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x1D2) and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, range = LOCATION_MZONE, cost = aux.TributeSelf,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end, operation = function() Duel.NegateAttack() end,
  })
end
