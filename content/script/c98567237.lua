-- Chandler's Order Book
local s = GetID()

function s.operation(_, p)
  if #aux.Search(p, aux.IsLightFiend) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({operation = s.operation}, aux.Searches(aux.IsLightFiend)))
end
