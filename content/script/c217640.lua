-- Two Mice in One Coat
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 1, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY, filter = function(self) return self:GetOverlayCount() > 0 end})
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(1), possible = aux.Exists(nil, 0, LOCATION_HAND),
    operation = function(_, p) Duel.Reveal(p, Duel.GetCards(p, 0, LOCATION_HAND)) end,
  })
end
