-- Barrow of the Long Dragons
local s = GetID()

function s.isDragon(m) return m:IsRace(RACE_DRAGON) end

function s.operation(_, p)
  local first = aux.SendFromDeck(p, s.isDragon)
  if first and first:IsType(TYPE_NORMAL) then aux.SendFromDeck(p, s.isDragon) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, operation = s.operation}, aux.SendsFromDeck(s.isDragon)))
end
