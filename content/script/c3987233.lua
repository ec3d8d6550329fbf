-- Mother of Molehills
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_EARTH) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, count = 1, key = 1,
  }, aux.Recovers(function(m) return m ~= c and m:IsAttribute(ATTRIBUTE_EARTH) end)))
end
