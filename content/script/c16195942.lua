-- Dragon That Goes Halves
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({cost = aux.DetachCost(2)}, aux.Weakens(function(m) aux.TakeHalfAttack(c, m, RESET_LEAVE) end)))
end
