-- Morvast Weatherwife
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsRace(RACE_WYRM) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.DiscardCost()}, aux.Revives(aux.IsWyrm)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_ATTACK_DECLARED, desc = 1, count = 1, key = 2, condition = function() return Duel.GetAttacker() == c end,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
