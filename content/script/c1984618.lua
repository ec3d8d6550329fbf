-- Alms from the Crypt
local s = GetID()

function s.boughtWith(gift)
  return function(m)
    return m:IsMonster() and not m:IsType(TYPES_EXTRA_DECK) and (m:IsSetCard(0x145) or m:IsCode(68468459)) and m:IsAttackBelow(gift:GetAttack())
  end
end

function s.isGift(gift, _, p) return Duel.Has(aux.CanSearch(s.boughtWith(gift)), p, LOCATION_DECK | LOCATION_GRAVE) end

function s.operation(e, p)
  local gift = Duel.Select(SELECT_TO_GRAVE, p, s.isGift, LOCATION_EXTRA, 0, 1, 1, nil, e, p):First()
  if gift and Duel.SendToGrave(gift) > 0 then aux.Search(p, s.boughtWith(gift), LOCATION_DECK | LOCATION_GRAVE) end
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsLocation(LOCATION_EXTRA) end)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.isGift, LOCATION_EXTRA),
    operation = s.operation,
  })
end
