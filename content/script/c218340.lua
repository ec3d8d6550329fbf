-- Judge of the Marrow Contest
local s = GetID()

function s.showsLevel(player)
  local shown = Duel.Select(SELECT_REVEAL, player, Card.IsMonster, LOCATION_HAND, 0)
  Duel.Reveal(1 - player, shown)
  return shown:Sum(Card.GetLevel)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, must = true, category = CATEGORY_DRAW,
    operation = function(_, p)
      local own, theirs = s.showsLevel(p), s.showsLevel(1 - p)
      if own ~= theirs then Duel.Draw(own > theirs and p or 1 - p, 1) end
    end,
  })
end
