-- Umbravoke Red Ink
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, condition = aux.Exists(aux.IsIldreth, LOCATION_MZONE), possible = aux.Exists(nil, 0, LOCATION_SPELLTRAP),
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, 0, LOCATION_SPELLTRAP)) end,
  })
end
