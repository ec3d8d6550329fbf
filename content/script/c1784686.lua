-- Umbravoke Fair Copy
local s = GetID()

function s.isDraft(m, rider, p) return aux.IsIldreth(m) and not m:IsType(TYPE_FUSION) and m:IsCanBeMaterial() and Duel.CanTakeZone(rider, p, m) end

function s.isRider(m, _, p) return m:IsCode(41721210) and Duel.Has(s.isDraft, p, LOCATION_MZONE, 0, 1, nil, m, p) end

function s.operation(e, p)
  local rider = Duel.Find(s.isRider, p, LOCATION_EXTRA, 0, nil, e, p):First()
  if not rider then return end
  Duel.UseAsMaterial(rider, Duel.Select(SELECT_FUSION_MATERIAL, p, s.isDraft, LOCATION_MZONE, 0, 1, 1, nil, rider, p), REASON_FUSION)
  Duel.SpecialSummon(rider, p, POS_FACEUP, REASON_FUSION)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_SPECIAL_SUMMON, possible = aux.Exists(s.isRider, LOCATION_EXTRA), operation = s.operation})
end
