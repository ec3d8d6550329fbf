-- Tidebell Clapper
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_HAND, count = 1, key = 1, category = CATEGORY_TO_HAND, condition = function() return c:IsPreviousLocation(LOCATION_ONFIELD) end,
    target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
