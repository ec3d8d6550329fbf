-- Korvath in Embers
local s = GetID()

function s.isTakeable(card) return aux.IsScorchveil(card) and (card:IsAbleToHand() or card:IsSSetable()) end

function s.take(_, p)
  local card = Duel.Select(SELECT_OPERATE, p, s.isTakeable, LOCATION_DECK, 0):First()
  if not card then return end
  if aux.SelectEffect(p, {card:IsAbleToHand(), TEXT_ADD_TO_HAND}, {card:IsSSetable(), TEXT_SET}) == 1 then
    Duel.SendToHand(card)
    Duel.Reveal(1 - p, card)
  else
    Duel.SetSpell(card)
  end
end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) end, 1)
  c:EnableReviveLimit()
  aux.AddSecondFusion(c, {own = LOCATION_HAND | LOCATION_MZONE | LOCATION_GRAVE, to = LOCATION_REMOVED})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    condition = aux.EndsTurnOfArrival, possible = aux.Exists(s.isTakeable, LOCATION_DECK), operation = s.take,
  })
end
