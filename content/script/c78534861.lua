-- Veilthorn Gatepost
local s, id = GetID()

function s.initial_effect(c)
  aux.AddVeiledEntry(c)
  aux.AddGuard(c, function(m) return aux.IsFaceupVeilthorn(m) and not m:IsCode(id) end)
end
