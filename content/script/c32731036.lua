-- Hollowrift Elder, White as Chalk
local s, id = GetID()

function s.isTribute(m) return m:IsLevelAbove(6) and m:IsAttribute(ATTRIBUTE_DARK) and m:IsRace(RACE_DRAGON) end
function s.isVeil(card) return card:IsType(TYPE_CONTINUOUS) and card:IsSetCard(0x15D) end
function s.canPlace(_, p) return Duel.CountFreeZones(p, LOCATION_SZONE) > 0 and Duel.Has(s.isVeil, p, LOCATION_DECK) end

function s.place(e, p)
  if not s.canPlace(e, p) then return end
  Duel.PlaceSpell(Duel.Select(SELECT_TO_FIELD, p, s.isVeil, LOCATION_DECK, 0):First())
end

function s.initial_effect(c)
  aux.AddTributeWay(c, LOCATION_HAND | LOCATION_GRAVE, s.isTribute)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.SendSelf,
  }, aux.Searches(function(m) return m:IsMonster() and m:IsSetCard(0x188) and not m:IsCode(id) end)))
  c:RegisterEffect(Effect.Ignition{desc = 1, count = 1, key = 2, category = CATEGORY_FROM_DECK, possible = s.canPlace, operation = s.place})
end
