-- Xerunet Gardener
local s = GetID()

function s.filter(card) return card:IsSetCard(0x2B1) and card:IsType(TYPE_FIELD | TYPE_COUNTER) and (card:IsAbleToHand() or card:IsSSetable()) end

function s.operation(_, p)
  local found = Duel.Select(SELECT_OPERATE, p, s.filter, LOCATION_DECK, 0):First()
  if not found then return end
  if aux.SelectEffect(p, {found:IsAbleToHand(), TEXT_ADD_TO_HAND}, {found:IsSSetable(), TEXT_SET}) == 1 then
    Duel.SendToHand(found)
    Duel.Reveal(1 - p, found)
  else
    Duel.SetSpell(found)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK), operation = s.operation,
  })
end
