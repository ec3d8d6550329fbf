-- Tidebell Diver
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1,
    cost = aux.ReturnCost(function(m) return m:IsFaceup() and m:IsSetCard(0x1D3) and m:IsAbleToHand() end, LOCATION_MZONE),
  }, aux.SummonsItself()))
end
