-- Spindrel Darning
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({desc = 0}, aux.Revives(function(m) return m:IsSetCard(0x103) end)))
  c:RegisterEffect(Effect.Quick({range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf}, aux.Recovers(function(card) return card:IsCode(27541563) end)))
end
