-- Change Partners!
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = function(_, p) return Duel.CountCards(p, LOCATION_MZONE) > 0 and Duel.CountCards(p, 0, LOCATION_MZONE) > 0 end,
    operation = function(_, p)
      local own = Duel.Select(SELECT_CONTROL, p, nil, LOCATION_MZONE, 0):First()
      local theirs = Duel.Select(SELECT_CONTROL, 1 - p, nil, LOCATION_MZONE, 0):First()
      if own and theirs then Duel.SwapControl(own, theirs) end
    end,
  })
end
