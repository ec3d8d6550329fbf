-- Cloisteria Portress
local s = GetID()

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Summons(aux.IsCloisteria, LOCATION_HAND)))
end
