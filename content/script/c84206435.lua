-- Quorum of the Ditch
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(aux.IsBogleap)))
end
