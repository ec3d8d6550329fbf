-- Cherub Fallen off the Font
local s = GetID()

function s.isLightFairy(m) return aux.IsFairy(m) and m:IsAttribute(ATTRIBUTE_LIGHT) end
function s.isPrice(m) return s.isLightFairy(m) and m:IsAbleToRemove() end
function s.isCherub(m) return s.isLightFairy(m) and m:IsLevel(2) end

function s.pay(e, p)
  local paid = Duel.Select(SELECT_BANISH, p, s.isPrice, LOCATION_GRAVE, 0, 1, 2, e:GetHandler())
  e:SetLabel(#paid)
  Duel.Banish(paid)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, cost = {can = aux.Exists(s.isPrice, LOCATION_GRAVE), act = s.pay},
    operation = function(e, p) aux.Search(p, s.isCherub, LOCATION_DECK, 1, e:GetLabel()) end,
  }, aux.Searches(s.isCherub)))
end
