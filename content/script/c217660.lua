-- Lamplighters' Goose
local s = GetID()

function s.filter(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_MZONE, count = 1,
    cost = aux.DetachCost(1), target = aux.Target(s.filter, LOCATION_MZONE, LOCATION_MZONE, 1, 1, SELECT_POSITION),
    operation = function(e) Duel.ChangePosition(e:GetTargets()) end,
  })
end
