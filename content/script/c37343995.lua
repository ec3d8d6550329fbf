-- Cloisteria Schoolmistress
local s = GetID()

function s.isNovice(m) return m:IsCode(16474916) end
function s.isInTheWay(m) return m:IsFacedown() or not m:IsType(TYPE_XYZ) end

function s.possible(e, p)
  return aux.CanSummonSelf(e) and Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 and Duel.Has(aux.CanSummon(s.isNovice), p, LOCATION_DECK)
end

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    condition = aux.NOT(aux.Exists(s.isInTheWay, LOCATION_MZONE)), possible = s.possible,
    operation = function(e, p) if aux.SummonSelf()(e, p) then aux.SummonFrom(p, s.isNovice, LOCATION_DECK) end end,
  })
end
