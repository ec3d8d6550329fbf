-- Veilthorn Head Count
local s = GetID()

function s.count(_, p)
  for _, player in ipairs {p, 1 - p} do
    local spare = Duel.CountCards(player, LOCATION_MZONE) - 1
    if spare > 0 then Duel.Banish(Duel.Select(SELECT_BANISH, player, nil, LOCATION_MZONE, 0, spare, spare), POS_FACEDOWN) end
  end
end

function s.isHidden(m, p) return aux.IsVeilthorn(m) and m:GetOwner() == p and m:IsCanBeSpecialSummoned(p) end
function s.hides(m, _, p) return aux.IsFaceupVeilthorn(m) and m:GetOverlayGroup():Any(s.isHidden, p) end

function s.release(e, p)
  local holder = e:GetTargets():First()
  if holder then Duel.SpecialSummon(Duel.SelectFrom(p, holder:GetOverlayGroup():Filter(s.isHidden, p), 1, 1, SELECT_SPECIAL_SUMMON), p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_BANISH, condition = aux.Exists(aux.IsFaceupVeilthorn, LOCATION_MZONE),
    possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_MZONE, 2), operation = s.count,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, desc = 1, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON,
    target = aux.Target(s.hides, LOCATION_MZONE, 0), operation = s.release,
  })
end
