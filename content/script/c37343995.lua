-- Cloisteria Schoolmistress
local s = GetID()

function s.isNovice(m) return m:IsCode(16474916) end
function s.isInTheWay(m) return m:IsFacedown() or not m:IsType(TYPE_XYZ) end

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.NOT(aux.Exists(s.isInTheWay, LOCATION_MZONE)),
  }, aux.SummonsItselfWith(s.isNovice, LOCATION_DECK)))
end
