-- Barn-Lifting Squall
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(nil, LOCATION_SZONE, LOCATION_SZONE),
    operation = function(e, p) Duel.Destroy(Duel.GetCards(p, LOCATION_SZONE, LOCATION_SZONE):Without(e:GetHandler())) end,
  })
end
