-- Creedmark Unveiling
local s, id = GetID()

function s.isTribute(m) return m:IsMonster() and m:GetLevel() > 0 and m:IsReleasable() end

function s.isEnough(tributes, saint, p) return tributes:Sum(Card.GetLevel) >= saint:GetLevel() and Duel.CanTakeZone(saint, p, tributes) end

-- What could be tributed for the monster, and what could be sent instead. A way that does not suffice gives no cards.
function s.ways(saint, p)
  local tributes = Duel.Find(s.isTribute, p, LOCATION_HAND | LOCATION_MZONE, 0, saint)
  local veils = Duel.Find(function(m) return m:IsLevel(saint:GetLevel()) and Duel.CanTakeZone(saint, p) end, p, LOCATION_EXTRA)
  return s.isEnough(tributes, saint, p) and tributes or Group.Of(), veils
end

function s.isSaint(m, _, p)
  if not (m:IsMonster() and m:IsType(TYPE_RITUAL) and m:IsSetCard(0x145)) then return false end
  local tributes, veils = s.ways(m, p)
  return #tributes + #veils > 0
end

function s.chooseMaterial(saint, p)
  local tributes, veils = s.ways(saint, p)
  if #veils > 0 and (#tributes == 0 or Duel.SelectYesNo(p, aux.Stringid(id, 0))) then return Duel.SelectFrom(p, veils, 1, 1, SELECT_TO_GRAVE) end
  local chosen = Group.Of()
  while not s.isEnough(chosen, saint, p) do chosen:Add(Duel.SelectFrom(p, tributes:Without(chosen), 1, #tributes - #chosen, SELECT_RELEASE)) end
  return chosen
end

function s.operation(e, p)
  local saint = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isSaint, LOCATION_HAND, 0, 1, 1, nil, e, p):First()
  if saint then
    Duel.UseAsMaterial(saint, s.chooseMaterial(saint, p), REASON_RITUAL)
    Duel.SpecialSummon(saint, p, POS_FACEUP, REASON_RITUAL)
  end
  aux.CloseExtraDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_SPECIAL_SUMMON, possible = aux.Exists(s.isSaint, LOCATION_HAND), operation = s.operation})
end
