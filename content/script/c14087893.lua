-- Sent Home by Lantern
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_HAND, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, LOCATION_MZONE, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
