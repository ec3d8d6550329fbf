-- Creedmark Penance
local s = GetID()

function s.outweighs(sinner) return function(m) return m:IsAttackAbove(sinner:GetAttack()) end end

function s.isSinner(m, _, p) return m:IsFaceup() and Duel.Has(s.outweighs(m), p, LOCATION_EXTRA) end

function s.operation(e, p)
  local sinner = e:GetTargets():Filter(Card.IsFaceup):First()
  if sinner and Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.outweighs(sinner), LOCATION_EXTRA, 0)) > 0 then Duel.Destroy(sinner) end
  aux.CloseExtraDeck(p, Duel.GetTurnPlayer() == p and 3 or 2)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_DESTROY | CATEGORY_TO_GRAVE,
    target = aux.Target(s.isSinner, 0, LOCATION_MZONE, 1, 1, SELECT_DESTROY), operation = s.operation,
  })
end
