-- Calcurion Grand Total
local s = GetID()

function s.isCalcurion(m) return m:IsSetCard(0x1D1) and m:IsMonster() and not (m:IsLocation(LOCATION_MZONE) and m:IsFacedown()) end

local summon = aux.Summons(s.isCalcurion, LOCATION_HAND | LOCATION_GRAVE)

-- The monster that is sent from the deck can be the one that comes back.
function s.returns(m, e, p) return s.isCalcurion(m) and Duel.Suppose(m, LOCATION_GRAVE, summon.possible, e, p) end
function s.counts(m, e, p) return s.isCalcurion(m) and (summon.possible(e, p) or m:IsLocation(LOCATION_DECK) and s.returns(m, e, p)) end

function s.operation(e, p)
  local chosen = Duel.Select(SELECT_OPERATE, p, s.counts, LOCATION_MZONE | LOCATION_DECK, 0, 1, 1, nil, e, p):First()
  if not chosen then return end
  local wasInDeck = chosen:IsLocation(LOCATION_DECK)
  if wasInDeck then Duel.SendToGrave(chosen) end
  if summon.operation(e, p) and not wasInDeck then aux.Change(chosen, EFFECT_ADD_ATTACK, 300, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1D1) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE | CATEGORY_FROM_DECK,
    cost = aux.DetachCost(1), operation = s.operation,
    possible = function(e, p)
      if not aux.HasZone(e, p) then return false end
      if summon.possible(e, p) then return Duel.Has(s.isCalcurion, p, LOCATION_MZONE | LOCATION_DECK) end
      return Duel.Has(s.returns, p, LOCATION_DECK, 0, 1, nil, e, p)
    end,
  })
end
