-- Shilling on the Drumhead
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, cost = aux.PayLife(500)}, aux.Searches(aux.IsArmsheart)))
end
