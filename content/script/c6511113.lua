-- Prismlet Sundew
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_UNAFFECTED, from = function(source) return source:IsTrap() end})
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.SetsFromDeck(function(card) return card:IsCode(29401950, 29616929) end)))
end
