-- Thornwick Rootwalker
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, category = CATEGORY_SPECIAL_SUMMON, cost = aux.TributeCost(Card.IsToken), operation = aux.SummonSelf(),
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
end
