-- Ring Them Up
local s = GetID()

function s.initial_effect(c) aux.AddRitualProcGreater(c, function(m) return m:IsSetCard(0x1D3) end) end
