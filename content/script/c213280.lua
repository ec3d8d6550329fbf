-- Starwright Weathercock, Gilded
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1D6) end)

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroType(TYPE_PENDULUM) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, category = CATEGORY_SPECIAL_SUMMON, cost = function() Duel.SendToExtra(c) end, possible = aux.Exists(s.filter, LOCATION_HAND),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_HAND) end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 2, event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_TO_HAND, condition = aux.WasSummonedBy(REASON_SYNCHRO),
    possible = aux.Exists(nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP, 1, 2)) end,
  })
  aux.AddReturnAsScale(c)
end
