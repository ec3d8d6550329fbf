-- That Which the Moor Rests On
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_TRIBUTES, range = LOCATION_HAND, value = 3})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_SET, range = LOCATION_HAND})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY,
    condition = function(e) return not e:GetHandler():HasAttacked() end,
    cost = aux.TributeCost(nil, 2), possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(e, p)
      Duel.Destroy(Duel.GetCards(p, 0, LOCATION_MZONE))
      aux.Change(e:GetHandler(), EFFECT_CANNOT_ATTACK)
    end,
  })
end
