-- Steam Plough of Ten Parishes
local s, id = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 10, 2)
  c:EnableReviveLimit()
  aux.AddXyzOverlay(c, function(m) return m:IsRank(10) and not m:IsCode(id) end)
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(1),
    operation = function(e) if e:IsRelated(c) then aux.Change(c, EFFECT_ADD_ATTACK, 2000) end end,
  })
end
