-- Moorwatch, Keeper of the Wider Bridge
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 3)
  c:EnableReviveLimit()
  aux.AddXyzOverlay(c, function(m) return m:IsCode(84013237) end)
  c:RegisterEffect(Effect.Ignition{
    count = 1, condition = function(_, p) return Duel.GetLP(p) < Duel.GetLP(1 - p) end, cost = aux.DetachCost(1),
    operation = function(e) if e:IsRelated(c) then aux.Change(c, EFFECT_ADD_ATTACK, 500) end end,
  })
end
