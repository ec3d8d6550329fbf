-- High Wind on Washing Day
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(nil, 0, LOCATION_SPELLTRAP),
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, 0, LOCATION_SPELLTRAP)) end,
  })
end
