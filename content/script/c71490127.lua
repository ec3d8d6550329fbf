-- Roll Call in the Bone Yard
local s = GetID()

function s.isDragon(m) return m:IsRace(RACE_DRAGON) and m:IsAbleToRemove() end
function s.isRegiment(m, _, p) return m:IsCode(99267150) and m:IsCanBeSpecialSummoned(p, true) end
function s.possible(e, p) return Duel.Has(s.isDragon, p, LOCATION_GRAVE, 0, 5) and Duel.Has(s.isRegiment, p, LOCATION_EXTRA, 0, 1, nil, e, p) end

-- All five are chosen in one prompt, unlike other fusion material.
function s.operation(e, p)
  if not s.possible(e, p) then return end
  local regiment = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isRegiment, LOCATION_EXTRA, 0, 1, 1, nil, e, p):First()
  Duel.UseAsMaterial(regiment, Duel.Select(SELECT_FUSION_MATERIAL, p, s.isDragon, LOCATION_GRAVE, 0, 5, 5), REASON_FUSION, LOCATION_REMOVED)
  Duel.SpecialSummon(regiment, p, POS_FACEUP, REASON_FUSION)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = s.possible, operation = s.operation})
end
