-- Scythe-Tail of the Long Meadow
local s = GetID()

function s.canKneel(m) return m:IsAttackPos() and not m:IsType(TYPE_LINK) end

function s.mow(e)
  if Duel.ChangePosition(e:GetTargets(), POS_FACEUP_DEFENSE) > 0 and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_EXTRA_ATTACKS, 1) end
end

function s.canHalve(e) return Duel.GetAttacker() == e:GetHandler() and aux.IsFighting(e) and aux.HasAttack(Duel.GetAttackTarget()) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 3, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Quick{
    count = 1, target = aux.Target(s.canKneel, LOCATION_MZONE, LOCATION_MZONE, 1, 1, SELECT_POSITION), operation = s.mow,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, desc = TEXT_ALWAYS_ASK, count = 1, condition = s.canHalve,
    operation = function() aux.TakeHalfAttack(c, aux.FoeOf(c)) end,
  })
end
