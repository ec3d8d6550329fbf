-- Split the Bill
local s = GetID()

function s.operation(_, p)
  local guests = Duel.Find(Card.IsAttackPos, p, 0, LOCATION_MZONE)
  local share = guests:Sum(Card.GetAttack) // 2
  if Duel.NegateAttack() then
    Duel.Damage(1 - p, share)
    Duel.Damage(p, share)
  end
  aux.Change(guests, EFFECT_SET_ATTACK, 0, RESET_LEAVE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DAMAGE, operation = s.operation,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
  })
end
