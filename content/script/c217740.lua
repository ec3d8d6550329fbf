-- Sleepwalkers' Handshake
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionEffectProc(c)
end
