-- Small Print on the Ticket
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({desc = TEXT_ADD_TO_HAND, count = 1, cost = aux.PayLife(500)}, aux.Searches(function(m) return m:IsSetCard(0xAF) end)))
end
