-- Do Not Lean on the Window
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, target = aux.TargetPair(function(card) return card:IsFaceup() and card:IsSetCard(0x1DA) end, nil, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
