-- Fetterless Goat, Rope Eaten
local s = GetID()

-- It can come to the zone that the destroyed card leaves.
function s.isRope(card, e, p)
  return (card:IsFacedown() or card:IsLocation(LOCATION_MZONE) and card:IsRace(RACE_FIEND)) and Duel.Suppose(card, LOCATION_GRAVE, aux.CanSummonSelf, e, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.InMainPhase, also = CATEGORY_DESTROY,
    target = aux.Target(s.isRope, LOCATION_ONFIELD, 0, 1, 1, SELECT_DESTROY), possible = aux.TRUE,
    operation = function(e, p) if Duel.Destroy(e:GetTargets()) > 0 then aux.SummonSelf()(e, p) end end,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2,
  }, aux.SetsFromDeck(function(card) return card:IsSetCard(0x130) end)))
end
