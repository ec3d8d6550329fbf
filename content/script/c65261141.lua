-- Thornvow Banns
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_MZONE

function s.isDark(m) return m:IsFaceupEx() and m:IsAttribute(ATTRIBUTE_DARK) end
function s.isLevel10(m) return m:IsLevel(10) and m:IsRace(RACE_FIEND) end

function s.operation(_, p)
  if Duel.Destroy(Duel.Select(SELECT_DESTROY, p, s.isDark, PLACES, 0)) > 0 then aux.Search(p, s.isLevel10) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 1, also = CATEGORY_DESTROY, condition = aux.Exists(s.isDark, PLACES), operation = s.operation,
  }, aux.Searches(s.isLevel10)))
end
