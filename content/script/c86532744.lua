-- Moorwatch, Keeper of the Wider Bridge
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 3)
  c:EnableReviveLimit()
  aux.AddXyzOverlay(c, function(m) return m:IsCode(84013237) end)
end
