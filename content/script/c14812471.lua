-- Cinderkin Kitten
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_FIRE) and m:IsLevelAbove(1) and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1,
  }, aux.Searches(function(card) return card:IsCode(1295111) end)))
end
