-- Gate That Was Always Shut
local s = GetID()

function s.initial_effect(c) aux.AddGuard(c, function() return c:IsDefensePos() end) end
