-- Too Big for the Barn
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.DiscardCost(function(m) return m:IsLevel(8) end)}, aux.Draws(2)))
end
