-- Scalvard, Who Read the Dragon
local s = GetID()

function s.isDarkDragon(m) return m:IsRace(RACE_DRAGON) and m:IsAttribute(ATTRIBUTE_DARK) end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 46986414, s.isDarkDragon, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, category = CATEGORY_DESTROY, possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_MZONE)) end,
  })
  c:RegisterEffect(Effect.Quick({desc = 1, count = 1, cost = aux.DiscardCost()}, aux.CountersAndDestroys()))
end
