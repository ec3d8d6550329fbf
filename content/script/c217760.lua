-- Signpost, Last Seen Pointing Up
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkType(TYPE_NORMAL) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, must = true, filter = function(m) return m:IsPointedAtBy(c) end,
    operation = function(_, p) Duel.Recover(p, 300) end,
  })
end
