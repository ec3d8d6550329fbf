-- Radiantor Knocker-Up
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DiscardCost()}, aux.Revives(function(m) return m:IsLevel(4) and aux.IsRadiantorMonster(m) end)))
  aux.AddRadiantorToll(c)
  aux.AddRadiantorRiser(c)
end
