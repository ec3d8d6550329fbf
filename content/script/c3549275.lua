-- Cinderling in the Snuffbox
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, draws = 1, category = CATEGORY_DESTROY | CATEGORY_DRAW, possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(_, p)
      local strongest = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(Card.GetAttack)
      if #strongest > 1 then strongest = Duel.SelectFrom(p, strongest, 1, 1, SELECT_DESTROY) end
      if Duel.Destroy(strongest) > 0 then Duel.Draw(p, 1) end
    end,
  })
end
