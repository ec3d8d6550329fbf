-- The Last Word
local s = GetID()

function s.halfLife(_, p) Duel.PayLife(p, Duel.GetLP(p) // 2) end

function s.initial_effect(c)
  aux.AddVerdict(c, s.halfLife, function() return Duel.IsChainActivation() end)
end
