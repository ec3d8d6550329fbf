-- Whirligig Fencer
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, must = true, condition = aux.IsFighting,
    operation = function() aux.Change(c, EFFECT_ADD_ATTACK, 200, RESET_LEAVE) end,
  })
end
