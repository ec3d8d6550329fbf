-- Angel with a Barrow
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_GRAVE

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1,
    condition = function(e, p) return aux.CanSummonSelf(e) and Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 end,
    operation = function(e, p) if aux.SummonSelf()(e, p) then aux.SummonFrom(p, aux.IsEarthFairy, PLACES) end end,
  }, aux.Summons(aux.IsEarthFairy, PLACES)))
  aux.AddDiggingAngel(c)
end
