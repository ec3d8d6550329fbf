-- That Which the Moor Rests On
local s = GetID()

function s.initial_effect(c)
  aux.AddDivineSummon(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY,
    condition = function(e) return not e:GetHandler():HasAttacked() end,
    cost = aux.Both(aux.TributeCost(nil, 2), {act = function() aux.Change(c, EFFECT_CANNOT_ATTACK) end}),
    possible = aux.Exists(nil, 0, LOCATION_MZONE), operation = function(_, p) Duel.Destroy(Duel.GetCards(p, 0, LOCATION_MZONE)) end,
  })
end
