-- Peat Takes the Careless
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_BANISH, target = aux.Target(nil, 0, LOCATION_MZONE, 1, 1, SELECT_BANISH),
    operation = function(e) Duel.Banish(e:GetTargets()) end,
  })
end
