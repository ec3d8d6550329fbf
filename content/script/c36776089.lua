-- Croakmire Beadle, Puffed Up
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, condition = aux.IsFighting, cost = aux.DetachCost(1),
    operation = function(_, p)
      aux.Change(c, EFFECT_ADD_ATTACK, Duel.GetLP(p), RESET_BATTLE)
      aux.Forbid(1 - p, EFFECT_NO_BATTLE_DAMAGE, nil, RESET_BATTLE)
    end,
  })
end
