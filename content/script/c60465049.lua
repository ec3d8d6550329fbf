-- Debtor Who Keeps Count
local s = GetID()

function s.debt(p) return math.max(0, Duel.GetLP(1 - p) - Duel.GetLP(p)) end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({
    count = 1, cost = aux.PayLife(1500), target = aux.TargetPair(function(m) return m ~= c and m:IsLocation(LOCATION_MZONE) end, nil, SELECT_BANISH),
  }, aux.Banishes(nil, LOCATION_MZONE, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, desc = 1, condition = function(_, p) return Duel.GetAttacker() == c and s.debt(p) > 0 end,
    operation = function(e, p) if e:IsRelated(c) then aux.Change(c, EFFECT_ADD_ATTACK, s.debt(p), RESET_BATTLE) end end,
  })
end
