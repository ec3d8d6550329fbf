-- Scorchveil Toast
local s, id = GetID()

function s.answerTo(guest) return function(m) return m:IsType(TYPE_FUSION) and m:IsRace(guest:GetRace()) end end
function s.isToasted(m, _, p) return m:IsMonster() and Duel.Has(s.answerTo(m), p, LOCATION_EXTRA) end

function s.operation(e, p)
  local guest = Duel.Select(SELECT_REVEAL, p, s.isToasted, LOCATION_HAND, 0, 1, 1, nil, e, p):First()
  if not guest then return end
  Duel.Reveal(1 - p, guest)
  if Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.answerTo(guest), LOCATION_EXTRA, 0)) == 0 then return end
  if Duel.Has(aux.CanSearch(aux.IsKorvathMonster), p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    Duel.Discard(guest)
    aux.Search(p, aux.IsKorvathMonster)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    possible = aux.Exists(s.isToasted, LOCATION_HAND), operation = s.operation,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, condition = aux.EndsTurnOfFallenFusion,
  }, aux.RecoversItself()))
end
