-- The Hills Change Places
local s, id = GetID()

function s.isGargantar(c) return c:IsSetCard(0x1D7) and c:IsMonster() end

-- Whether the monster can come to either side once the others have fallen.
function s.rises(m, _, p, fallen) return s.isGargantar(m) and m:IsCanBeSpecialSummoned(p, false, fallen) and Duel.CanTakeZone(m, 1 - p, fallen) end

function s.canChange(e, p)
  local fallen = Duel.Find(aux.CanBeRuined, p, LOCATION_MZONE, LOCATION_MZONE)
  return #fallen > 0 and Duel.Has(s.rises, p, LOCATION_DECK, 0, 2, nil, e, p, fallen)
end

function s.changePlaces(_, p)
  if Duel.Destroy(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE)) == 0 then return end
  for i, side in ipairs {p, 1 - p} do
    Duel.SpecialSummon(Duel.Select(aux.Stringid(id, i + 1), p, s.isGargantar, LOCATION_DECK, 0), side, POS_FACEUP_ATTACK)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_DESTROY | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    possible = s.canChange, operation = s.changePlaces,
  })
  c:RegisterEffect(Effect.Ignition({
    desc = 1, range = LOCATION_GRAVE, count = 1, key = 2,
    condition = function(e) return e:GetHandler():GetTurnID() ~= Duel.GetTurn() end, cost = aux.BanishSelf,
  }, aux.Searches(s.isGargantar)))
end
