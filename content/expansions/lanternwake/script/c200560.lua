-- Lanternwake First Lamp
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsFaceup() and m:IsLevelBelow(4) end)

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_SPECIAL_SUMMON, condition = aux.WasSummonedBy(REASON_SYNCHRO),
    possible = aux.Exists(s.filter, LOCATION_REMOVED),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_REMOVED) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, category = CATEGORY_TO_HAND, cost = aux.BanishSelf, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD)) end,
  })
end
