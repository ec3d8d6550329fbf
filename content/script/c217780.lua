-- Ferry That Goes Both Ways
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return chosen[1]:GetLinkAttribute() ~= chosen[2]:GetLinkAttribute() end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_HAND,
    cost = aux.ReturnCost(function(m) return m:IsPointedAtBy(c) and m:IsAbleToHand() end, LOCATION_MZONE),
    possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, Card.IsFaceup, 0, LOCATION_MZONE)) end,
  })
end
