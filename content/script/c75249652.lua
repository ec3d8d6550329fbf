-- Split the Bill
local s = GetID()

function s.operation(_, p)
  local guests = Duel.Find(Card.IsAttackPos, p, 0, LOCATION_MZONE)
  local share = guests:Sum(Card.GetAttack) // 2
  Duel.NegateAttack()
  Duel.Damage(1 - p, share)
  Duel.Damage(p, share)
  for guest in guests:Each() do aux.Change(guest, EFFECT_SET_ATTACK, 0, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DAMAGE, operation = s.operation,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
  })
end
