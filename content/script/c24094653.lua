-- Carters' Handshake
local s = GetID()

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_FUSION})
end
