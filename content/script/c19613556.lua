-- Barn-Lifting Squall
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP),
    operation = function(e, p) Duel.Destroy(Duel.GetCards(p, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP):Without(e:GetHandler())) end,
  })
end
