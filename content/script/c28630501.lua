-- Gustmonk Almoner
local s = GetID()

function s.initial_effect(c)
  aux.AddGustmonk(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_BATTLE_DAMAGE, desc = 2, condition = aux.HasHurt}, aux.Searches(aux.IsGustmonk)))
end
