-- Rosinwood First Fiddle
local s = GetID()

function s.isPlayer(card) return card:IsFaceup() and card:IsSetCard(0x12A) and card:IsAbleToHand() end

-- Unlike most costs, it may pay with itself.
function s.sendHome(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, s.isPlayer, LOCATION_ONFIELD, 0)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent(aux.IsCardActivation), cost = s.sendHome}, aux.CountersAndDestroys()))
end
