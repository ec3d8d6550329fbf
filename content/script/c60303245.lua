-- Hare in the Hearth
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return not m:IsSpecialSummoned() and m:IsAttackBelow(1000) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    cost = aux.TributeSelf,
    target = aux.Target(function(m) return m ~= c end, LOCATION_MZONE, 0),
    operation = function(e, p) aux.Shield(e:GetTargets(), EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, p) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED_BY_BATTLE, range = LOCATION_GRAVE, desc = 1, must = true, count = 1, key = 1,
    filter = function(m, _, p) return m ~= c and m:IsPreviousControler(p) end,
  }, aux.SummonsItself()))
end
