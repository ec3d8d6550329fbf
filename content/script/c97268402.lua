-- Shy Listener
local s = GetID()

function s.filter(c) return c:IsFaceup() and c:IsType(TYPE_EFFECT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, times = TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED | TIMING_FLIP_SUMMONED | TIMING_ATTACK,
    condition = function(_, p) return Duel.GetTurnPlayer() ~= p end,
    cost = aux.SendSelf, target = aux.Target(s.filter, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_NEGATED) end,
  })
end
