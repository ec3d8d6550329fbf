-- Doorman of the Snug
local s, id = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    cost = {can = function() return not c:HasFlagEffect(id) end, act = function() c:RegisterFlagEffect(id) end},
  }, aux.ReturnsToHand(Card.IsFaceup, 0, LOCATION_MZONE)))
end
