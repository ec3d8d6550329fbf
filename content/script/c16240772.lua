-- Sermon That Empties the Pews
local s = GetID()

function s.isPreacher(m) return m:IsFaceup() and m:IsLevelAbove(7) and m:IsRace(RACE_SPELL_CASTER) end

function s.operation(e, p)
  local preacher = e:GetTargets():Filter(Card.IsFaceup):First()
  if not preacher then return end
  local flock = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE)
  local weaker = flock:Filter(Card.IsAttackBelow, preacher:GetAttack())
  Duel.Destroy(weaker)
  aux.Change(flock:Without(weaker), EFFECT_ADD_ATTACK, -1500)
  aux.Shield(preacher, EFFECT_UNAFFECTED, p)
  aux.AtEndPhase(preacher, Duel.SendToHand)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, damageStep = true, target = aux.Target(s.isPreacher, LOCATION_MZONE, 0), operation = s.operation,
  })
end
