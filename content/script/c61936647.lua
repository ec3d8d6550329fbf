-- Shoulder to the Plank
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    damageStep = true, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 800) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, count = 1, filter = function(m, _, p) return m:IsControler(p) end,
    operation = function() aux.Change(Duel.GetAttacker(), EFFECT_ADD_ATTACK, 800) end,
  })
end
