-- Trouble at the Ford
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY,
    target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
