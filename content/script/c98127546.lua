-- Lady Who Shuts the Moor
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 4, 5, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK)}, aux.NegatesTheirMonsters(RESET_LEAVE)))
end
