-- Night without Stars
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(nil, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
