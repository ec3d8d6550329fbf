-- Fused at the Edges
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionEffectProc(c, function(m) return m:IsSetCard(0x1DA) end, LOCATION_MZONE | LOCATION_GRAVE, nil, function(material) Duel.Banish(material) end)
end
