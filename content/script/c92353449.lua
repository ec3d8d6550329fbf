-- Word Sent down the Shaft
local s = GetID()

function s.isDarkDragon(m) return m:IsRace(RACE_DRAGON) and m:IsAttribute(ATTRIBUTE_DARK) end
function s.isHandshake(card) return card:IsCode(6172122) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.SendCost(s.isDarkDragon, LOCATION_HAND | LOCATION_DECK)}, aux.Searches(s.isHandshake)))
end
