-- Posy from the Hedge
local s = GetID()

function s.isLevel10(m) return aux.IsThornvowMonster(m) and m:IsLevel(10) end
function s.isBride(m) return m:IsFaceup() and m:IsCode(78371393) end

function s.guards(e, p)
  return Duel.GetTurnPlayer() ~= p and aux.AnswersOpponent(aux.IsMonsterEffect)(e, p)
    and Duel.Has(aux.AND(Card.IsFaceup, aux.IsThornvowMonster), p, LOCATION_MZONE)
end

function s.returns(e, p)
  local c = e:GetHandler()
  if not e:IsRelated(c) then return end
  local choice = aux.SelectEffect(p, {true, TEXT_ADD_TO_HAND}, {c:IsCanBeSpecialSummoned(), TEXT_SPECIAL_SUMMON})
  if choice == 1 then Duel.SendToHand(c) else Duel.SpecialSummon(c, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.TributeSelf}, aux.Summons(s.isLevel10, LOCATION_DECK)))
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 1, count = 1, key = 2, category = CATEGORY_NEGATE, condition = s.guards, cost = aux.TributeSelf,
    operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 2, count = 1, key = 3, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = aux.Exists(s.isBride, LOCATION_MZONE), operation = s.returns,
  })
end
