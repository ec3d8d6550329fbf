-- Grafting Knife
local s = GetID()

function s.initial_effect(c) aux.AddFusionEffectProc(c, function(m) return m:IsSetCard(0x1D4) end) end
