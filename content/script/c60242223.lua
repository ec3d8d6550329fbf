-- Hollowrift Ditchworm
local s, id = GetID()

function s.isPrey(m) return m:IsMonster() and m:IsAttribute(ATTRIBUTE_LIGHT | ATTRIBUTE_DARK) and m:IsAbleToRemove() end
function s.isSent(card) return aux.IsScorchveil(card) or card:IsMonster() and card:IsSetCard(0x188) and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE | CATEGORY_SPECIAL_SUMMON,
    target = aux.Target(s.isPrey, LOCATION_GRAVE, LOCATION_GRAVE, 1, 1, SELECT_BANISH), possible = aux.CanSummonSelf,
    operation = function(e, p) if Duel.Banish(e:GetTargets()) > 0 then aux.SummonSelf()(e, p) end end,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2}, aux.SendsFromDeck(s.isSent)))
end
