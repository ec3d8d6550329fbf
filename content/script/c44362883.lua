-- Scorchveil Wedding
local s = GetID()

local fuse = aux.MaterialSummon{
  kind = REASON_FUSION, own = LOCATION_HAND | LOCATION_DECK | LOCATION_MZONE,
  monster = function(m) return m:IsSetCard(0x2E1) and not m:IsCode(3410461) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = fuse.category, possible = fuse.can, operation = fuse.act,
  })
end
