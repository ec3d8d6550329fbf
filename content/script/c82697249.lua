-- Prismlet Burning-Glass
local s = GetID()

function s.isSet(card) return card:IsLocation(LOCATION_SZONE) and card:IsFacedown() end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 1}, filter = s.isSet, condition = function() return c:GetOverlayCount() > 0 end,
  })
  c:RegisterEffect(Effect.Quick({count = 1, cost = aux.DetachCost(1)}, aux.Draws(1)))
end
