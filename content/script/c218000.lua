-- Three Cups and a Pea
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, draws = 2, category = CATEGORY_DRAW,
    operation = function(_, p)
      local call = Duel.SelectOption(p, aux.Stringid(id, 0), aux.Stringid(id, 1))
      local isHeads = Duel.TossCoin(p, 1) == 1
      if isHeads == (call == 1) then Duel.Draw(p, 2) else Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
    end,
  })
end
