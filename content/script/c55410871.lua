-- Pallidrake Apex, the Whiteout
local s = GetID()

function s.hasPierced(e, p)
  local target = Duel.GetAttackTarget()
  return e:GetEventPlayer() ~= p and Duel.GetAttacker() == e:GetHandler() and target ~= nil and target:IsDefensePos()
end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BATTLE_DAMAGE, condition = s.hasPierced, operation = function(e, p) Duel.Damage(1 - p, e:GetEventValue()) end,
  })
end
