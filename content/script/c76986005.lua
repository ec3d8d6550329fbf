-- Ferroserp Claims Clerk
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, condition = aux.Exists(function(card) return card:IsCode(37630732) end, LOCATION_GRAVE),
    operation = function(_, p) Duel.Recover(p, 2000) end,
  })
end
