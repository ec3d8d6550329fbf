-- Notice on the Church Door
local s = GetID()

function s.isPriest(m) return m:IsFaceupEx() and m:IsCode(72270339) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1}, aux.Searches(s.isPriest, LOCATION_DECK | LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.Exists(s.isPriest, LOCATION_MZONE), cost = aux.BanishSelf,
  }, aux.Draws(1)))
end
