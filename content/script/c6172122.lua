-- Handshake at the Pithead
local s = GetID()

local fuse = aux.MaterialSummon{
  kind = REASON_FUSION, monster = function(m) return m:IsSetCard(0x255) end, own = LOCATION_HAND | LOCATION_DECK | LOCATION_MZONE,
}

function s.operation(e, p)
  fuse.act(e, p)
  aux.Forbid(p, EFFECT_CANNOT_NORMAL_SUMMON)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{count = 1, key = 1, category = fuse.category, possible = fuse.can, operation = s.operation})
end
