-- Cloisteria Novice
local s = GetID()

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(aux.IsFaceupCloisteria, LOCATION_MZONE),
  }, aux.SummonsItself()))
end
