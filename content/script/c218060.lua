-- Fortune-Teller's Sleeve
local s = GetID()

local ANY_CARD = {TYPE_MONSTER | TYPE_SPELL | TYPE_TRAP, 0x40000102} -- cards of one of these types

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW, possible = aux.Exists(nil, 0, LOCATION_HAND),
    operation = function(_, p)
      local code = Duel.AnnounceCard(p, table.unpack(ANY_CARD))
      local hand = Duel.GetCards(p, 0, LOCATION_HAND)
      Duel.Reveal(p, hand)
      local named = hand:Filter(Card.IsCode, code)
      if #named > 0 then Duel.Discard(named[1]) else Duel.Draw(1 - p, 1) end
    end,
  })
end
