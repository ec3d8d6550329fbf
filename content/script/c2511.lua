-- Mazegild Dinner Bell
local s, id = GetID()

function s.isHost(m) return m:IsFaceup() and aux.IsMazegild(m) end
function s.isSpent(card, _, p) return card:IsControler(p) and card:IsPreviousLocation(LOCATION_HAND) and card:IsReason(REASON_COST) and not card:IsCode(id) end

function s.ring(_, p)
  Duel.RegisterEffect(Effect.Continuous{
    code = EFFECT_USABLE_WHEN_SET, targetRange = {LOCATION_SZONE, 0}, count = 1, reset = RESET_PHASE + PHASE_END,
    filter = function(card) return aux.IsNormalTrap(card) and Duel.Has(s.isHost, p, LOCATION_MZONE) end,
  }, p)
end

function s.comeBack(e, p)
  local bell = e:GetHandler()
  if not e:IsRelated(bell) then return end
  if bell:IsCanBeSpecialSummoned() and Duel.SelectOption(p, TEXT_ADD_TO_HAND, TEXT_SPECIAL_SUMMON) == 2 then
    Duel.SpecialSummon(bell, p)
  else
    Duel.SendToHand(bell)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf, operation = s.ring})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, range = LOCATION_GRAVE, filter = s.isSpent, desc = 1, count = 1, key = 2,
    category = CATEGORY_TO_HAND | CATEGORY_SPECIAL_SUMMON | CATEGORY_ITSELF, operation = s.comeBack,
  })
end
