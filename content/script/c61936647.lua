-- Shoulder to the Plank
local s = GetID()

function s.brace(m) aux.Change(m, EFFECT_ADD_ATTACK, 800) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    damageStep = true, times = TIMING_ATTACK, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) s.brace(e:GetTargets():First()) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, count = 1, filter = function(m, _, p) return m:IsControler(p) end,
    operation = function() s.brace(Duel.GetAttacker()) end,
  })
end
