-- Kestrel above the Weather
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 10, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_UNAFFECTED, from = aux.FromOpponent})
end
