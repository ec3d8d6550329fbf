-- Five o'Clock Shadow
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Weakens(function(owner)
    if aux.Change(owner, EFFECT_SET_ATTACK, 0) > 0 then aux.Change(c, EFFECT_ADD_ATTACK, owner:GetBaseAttack()) end
  end)))
end
