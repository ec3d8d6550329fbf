-- Will-o'-the-Ditch
local s = GetID()

function s.condition()
  return not Duel.IsChainActivation() and Duel.GetChainLocation() & LOCATION_ONFIELD ~= 0 and Duel.GetChainCard():IsOnField()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND | LOCATION_MZONE, count = 1, key = 1, category = CATEGORY_DESTROY,
    condition = s.condition, cost = aux.SendSelf,
    operation = function()
      local card = Duel.GetChainCard()
      if card:IsOnField() then Duel.Destroy(card) end
    end,
  })
end
