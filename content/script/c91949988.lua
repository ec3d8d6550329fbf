-- Five o'Clock, Struck Six
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 6, 3)
  aux.AddXyzOverlay(c, function(m) return m:IsType(TYPE_XYZ) and m:IsRank(5) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
end
