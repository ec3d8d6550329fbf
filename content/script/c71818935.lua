-- Moon in the Vestry Window
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{event = EVENT_USED_AS_MATERIAL, must = true, operation = function(_, p) Duel.Recover(p, 500) end})
end
