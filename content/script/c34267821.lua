-- Knock That Nobody Made
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, condition = function(_, p) return Duel.GetTurnPlayer() ~= p end, cost = aux.SendSelf,
    operation = function() for player = 0, 1 do aux.Forbid(player, EFFECT_CANNOT_BANISH) end end,
  })
end
