-- The Rope Goes Slack
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_HAND, target = aux.TargetPair(function(card) return card:IsFaceup() and card:IsSetCard(0x1D3) end, nil, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
