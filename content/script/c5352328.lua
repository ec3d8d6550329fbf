-- Cloisteria Almoner
local s = GetID()

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, condition = aux.Exists(aux.IsFaceupCloisteria, LOCATION_MZONE)}, aux.Draws(1)))
end
