-- Calcurion Grand Total
local s = GetID()

function s.isCalcurion(m) return m:IsSetCard(0x1D1) and m:IsMonster() and not (m:IsLocation(LOCATION_MZONE) and m:IsFacedown()) end

function s.operation(_, p)
  local chosen = Duel.Select(SELECT_OPERATE, p, s.isCalcurion, LOCATION_MZONE | LOCATION_DECK, 0):First()
  if not chosen then return end
  local wasInDeck = chosen:IsLocation(LOCATION_DECK)
  if wasInDeck then Duel.SendToGrave(chosen) end
  aux.SummonFrom(p, s.isCalcurion, LOCATION_HAND | LOCATION_GRAVE)
  if not wasInDeck then aux.Change(chosen, EFFECT_ADD_ATTACK, 300, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1D1) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE | CATEGORY_FROM_DECK,
    cost = aux.DetachCost(1), possible = aux.HasZone, operation = s.operation,
  })
end
