-- Spindrel Doorcurtain
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) and card:IsFaceup() end

function s.isAttacked(_, p) return Duel.GetAttacker():IsControler(1 - p) and Duel.Has(s.isKin, p, LOCATION_ONFIELD) end

function s.muffle(e)
  if e:IsRelated(e:GetHandler()) then aux.NegateBeside(e:GetHandler(), e:GetTargets()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_ATTACK_DECLARED, range = LOCATION_HAND, desc = 0, condition = s.isAttacked,
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.NegateAttack() end end,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, desc = 1, category = CATEGORY_NEGATE,
    target = aux.Target(aux.CanBeNegated, 0, LOCATION_ONFIELD, 1, 1, SELECT_NEGATE), operation = s.muffle,
  })
end
