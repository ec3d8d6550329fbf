-- Welded Overnight
local s = GetID()

function s.initial_effect(c)
  local fuse = aux.MaterialSummon{
    kind = REASON_FUSION, monster = function(m) return m:IsRace(RACE_MACHINE) end, own = LOCATION_HAND | LOCATION_MZONE | LOCATION_GRAVE,
  }
  c:RegisterEffect(Effect.Activation{category = fuse.category, cost = aux.PayLife(2000), possible = fuse.can, operation = fuse.act})
end
