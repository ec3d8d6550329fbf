-- Korvath in Iron
local s, id = GetID()

function s.isFresh(m) return m:IsLocation(LOCATION_MZONE) and m:IsSpecialSummoned() and m:GetTurnID() == Duel.GetTurn() end

function s.roll(e, p)
  local c = e:GetHandler()
  if not e:IsRelated(c) or not Duel.MoveMonster(c) then return end
  local crushed = Duel.Find(function(card) return card:IsFaceup() and card:GetColumn(p) == c:GetColumn(p) and aux.CanBeRuined(card) end, p, LOCATION_ONFIELD, LOCATION_ONFIELD, c)
  if #crushed > 0 and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then Duel.Destroy(crushed) end
end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, s.isFresh, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{count = 1, key = 1, category = CATEGORY_DESTROY, possible = aux.HasZone, operation = s.roll})
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.EndsTurnOfArrival,
  }, aux.SearchesOrSummons(function(m) return aux.IsKorvathMonster(m) and m:IsLevel(4) end)))
end
