-- Iron Ford Verdict
local s = GetID()

function s.initial_effect(c)
  aux.AddVerdict(c, aux.PayLife(2000), function() return Duel.IsChainActivation() end)
end
