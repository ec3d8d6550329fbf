-- Wyvern Who Can't Abide Show-Offs
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO),
  }, aux.Destroys(function(m) return m:IsFaceup() and m:IsAttackAbove(2400) end, 0, LOCATION_MZONE)))
end
