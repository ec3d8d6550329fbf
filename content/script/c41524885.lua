-- Cloisteria Sacristan with the Broom
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, condition = aux.IsNewlyProfessed,
    operation = function(_, p) aux.Forbid(1 - p, EFFECT_CANNOT_SPECIAL_SUMMON, function(card) return card:IsLocation(LOCATION_GRAVE) end) end,
  })
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2, cost = aux.DetachCost(1)}, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
end
