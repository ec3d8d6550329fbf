-- The Last Word
local s = GetID()

function s.quarter(_, p) Duel.PayLife(p, Duel.GetLP(p) // 4) end

function s.initial_effect(c)
  aux.AddVerdict(c, s.quarter, function() return Duel.IsChainActivation() end)
end
