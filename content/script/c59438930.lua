-- Will-o'-the-Ditch
local s = GetID()

function s.condition()
  return not Duel.IsChainActivation() and Duel.GetChainLocation() & LOCATION_ONFIELD ~= 0 and Duel.GetChainCard():IsOnField()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND | LOCATION_MZONE, count = 1, key = 1, category = CATEGORY_DESTROY,
    condition = s.condition, cost = aux.SendSelf, target = aux.WatchUsedCard,
    operation = function(e) Duel.Destroy(aux.GetUsedCard(e)) end,
  })
end
