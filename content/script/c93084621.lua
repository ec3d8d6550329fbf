-- Fetterless Ram, Head First
local s = GetID()

function s.isFetterless(m) return m:IsSetCard(0x130) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3, function(g) return g:Any(s.isFetterless) end)
  c:EnableReviveLimit()
  aux.AddFetterlessLink(c, Effect.Ignition, {})
end
