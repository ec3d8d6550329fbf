-- Scrap Merchant's Dray
local s = GetID()

function s.isScrap(m) return m:IsRace(RACE_MACHINE) and m:GetLevel() > 0 and m:IsLevelBelow(4) end

function s.load(e, p)
  local scrap = e:GetTargets():First()
  if aux.SummonSelf()(e, p) and scrap then Duel.Equip(scrap, e:GetHandler()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, target = aux.Target(s.isScrap, LOCATION_GRAVE, 0, 1, 1, SELECT_EQUIP), operation = s.load,
    also = CATEGORY_FROM_GRAVE, possible = aux.AND(aux.CanSummonSelf, aux.HasSpellZone),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, key = 2, condition = aux.AnswersOpponent(),
    cost = {
      can = function() return c:GetEquipGroup():Any(Card.IsAbleToGraveAsCost) end,
      act = function() Duel.SendToGrave(c:GetEquipGroup():Filter(Card.IsAbleToGraveAsCost):First()) end,
    },
  }, aux.Counters()))
end
