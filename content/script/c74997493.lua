-- Four-Roads Wyvern
local s = GetID()

function s.draw(_, p)
  if Duel.Draw(p, 3) > 0 then Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0, 2), SEQ_DECKBOTTOM) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, desc = 2,
    condition = function() return c:IsSummonType(REASON_LINK) and c:GetMaterialCount() == 4 end,
    operation = s.draw,
  }, aux.Draws(3)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1}, aux.Summons(Card.IsMonster, LOCATION_HAND)))
end
