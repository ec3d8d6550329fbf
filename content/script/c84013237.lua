-- Moorwatch, Keeper of the Narrow Bridge
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, range = LOCATION_MZONE, cost = aux.DetachCost(1), operation = function() Duel.NegateAttack() end,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) and Duel.GetChainCard() ~= c end, -- once is enough
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_ATTACK_DECLARED, any = true, range = LOCATION_MZONE, must = true, category = CATEGORY_DESTROY,
    condition = function() return Duel.GetAttackTarget() == c and c:GetOverlayCount() == 0 end,
    operation = function() Duel.Destroy(c) end,
  })
end
