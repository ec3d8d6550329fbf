-- Lad Who Brings the Straw
local s = GetID()

function s.isMate(m) return m:IsAttribute(ATTRIBUTE_DARK) and m:IsRace(RACE_WARRIOR) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, condition = aux.NOT(aux.Exists(nil, LOCATION_HAND)), cost = aux.Both(aux.BanishCost(s.isMate, LOCATION_GRAVE), aux.BanishSelf),
  }, aux.Draws(2)))
end
