-- Lanternwake Last Lamp
local s = GetID()

local PLACES = LOCATION_ONFIELD | LOCATION_GRAVE

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1DD) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_MZONE, count = 1, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE, cost = aux.DetachCost(1),
    target = aux.Target(nil, PLACES, PLACES, 1, 1, SELECT_BANISH),
    operation = function(e) Duel.Banish(e:GetTargets()) end,
  })
end
