-- Jackdaw in the Clockwork
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({
    count = 1, cost = aux.DetachCost(1), category = CATEGORY_TO_DECK | CATEGORY_FROM_GRAVE | CATEGORY_DRAW,
    operation = function(e, p) if Duel.SendToDeck(e:GetTargets(), SEQ_DECKBOTTOM) > 0 then Duel.Draw(p, 1) end end,
  }, aux.ReturnsToDeck(aux.AND(Card.IsMonster, aux.LeavesDraw), LOCATION_GRAVE, 0)))
end
