-- Sold the Tuning Fork
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.DiscardCost(function(m) return m:IsTuner() and m:IsAttackBelow(1000) end)}, aux.Draws(2)))
end
