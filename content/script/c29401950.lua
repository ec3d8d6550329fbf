-- Bog with No Bottom
local s = GetID()

function s.isHeavy(m, _, p)
  return m:IsLocation(LOCATION_MZONE) and m:IsFaceup() and m:IsControler(1 - p) and m:IsAttackAbove(1500) and m:IsAbleToRemove()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED}, category = CATEGORY_BANISH, filter = s.isHeavy,
    operation = function(e, p) Duel.Banish(e:GetEventCards():Filter(s.isHeavy, e, p)) end,
  })
end
