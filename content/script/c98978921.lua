-- Spider in the Ledger
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_NORMAL | TYPE_TOKEN) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({
    count = 1,
  }, aux.Summons(function(m) return m:IsType(TYPE_NORMAL) and m:IsLevelBelow(4) end, LOCATION_HAND)))
end
