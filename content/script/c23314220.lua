-- Almanac Forecast
local s = GetID()

function s.isReader(m) return m:IsFaceup() and m:IsRace(RACE_SPELL_CASTER) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, cost = aux.SendCost(s.isReader, LOCATION_MZONE)}, aux.Draws(2)))
end
