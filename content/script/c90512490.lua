-- Hawker of Bottled Breezes
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_WIND) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1,
  }, aux.Searches(function(m) return aux.IsWindMonster(m) and m:IsLevelBelow(3) end)))
end
