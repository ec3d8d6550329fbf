-- Change Partners!
local s = GetID()

-- Each goes to the zone that the other leaves, but none comes to an extra zone.
function s.canGo(m, _, p) return m:GetSequence() < 5 or aux.HasZone(nil, p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = aux.AND(aux.Exists(s.canGo, LOCATION_MZONE), function(e, p) return aux.Exists(s.canGo, LOCATION_MZONE)(e, 1 - p) end),
    operation = function(_, p)
      local own = Duel.Select(SELECT_CONTROL, p, s.canGo, LOCATION_MZONE, 0, 1, 1, nil, nil, p):First()
      local theirs = own and Duel.Select(SELECT_CONTROL, 1 - p, s.canGo, LOCATION_MZONE, 0, 1, 1, nil, nil, 1 - p):First()
      if theirs then Duel.SwapControl(own, theirs) end
    end,
  })
end
