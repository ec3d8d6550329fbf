-- Quirlish Queen Inkpot
local s, id = GetID()

function s.isTrap(c) return c:IsSetCard(0x1BF) and c:IsTrap() end

function s.draw(_, p)
  if aux.MayDraw(p, aux.Stringid(id, 3)) then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3, function(g) return g:Any(Card.IsSetCard, 0x1BF) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.Banishes(nil, LOCATION_GRAVE, LOCATION_GRAVE, 3)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2}, aux.SetsFromDeck(s.isTrap, LOCATION_DECK | LOCATION_GRAVE)))
  aux.AddQuirlishReturn(c, 300, 2, s.draw, CATEGORY_DRAW)
end
