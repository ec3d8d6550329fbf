-- Thornwick Rootwalker
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, cost = aux.TributeCost(Card.IsToken)}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
end
