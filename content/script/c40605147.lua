-- The Quiet Bell
local s = GetID()

function s.initial_effect(c)
  aux.AddVerdict(c, aux.PayLife(1500), aux.IsMonsterEffect, function(e) return e:GetEventReason() & REASON_SP_SUMMON ~= 0 end)
end
