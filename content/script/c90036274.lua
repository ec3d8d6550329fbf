-- Glasswing, Dragon That Interrupts
local s = GetID()

function s.isGuest(m) return m:IsSpecialSummoned() and (aux.CanBeNegated(m) or aux.HasAttack(m)) end

function s.operation(e)
  for m in e:GetTargets():Filter(Card.IsFaceup):Each() do
    aux.Change(m, EFFECT_NEGATED)
    aux.Change(m, EFFECT_SET_ATTACK, 0)
  end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, damageStep = true, category = CATEGORY_NEGATE, operation = s.operation,
    target = aux.Target(s.isGuest, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE),
  })
end
