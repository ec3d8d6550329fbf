-- Spindrel Great Wheel
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x103) end, 2, 2)
  c:EnableReviveLimit()

  -- Its arrows reach one of its player's monsters at most, so nothing is asked.
  local function spinners() return Duel.Find(function(m) return m:IsFaceup() and s.isKin(m) and m:IsPointedAtBy(c) end, c:GetControler(), LOCATION_MZONE) end
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return spinners():Sum(Card.GetBaseAttack) end})
  c:RegisterEffect(Effect.Quick({
    desc = 0, condition = aux.AnswersOpponent(aux.IsCardActivation),
    cost = {can = function() return spinners():Any(Card.IsReleasable) end, act = function() Duel.Release(spinners()) end},
  }, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 1, condition = aux.CameFromField}, aux.Searches(s.isKin)))
end
