-- Sheriff of the Unpaid Road
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, condition = aux.IsFighting, cost = aux.PayLife(2000),
    operation = function(e)
      aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 3000, RESET_BATTLE)
      aux.Change(e:GetHandler(), EFFECT_ADD_DEFENSE, 3000, RESET_BATTLE)
    end,
  })
end
