-- Handshake over the Embers
local s = GetID()

local fuse = aux.MaterialSummon{kind = REASON_FUSION, own = LOCATION_HAND | LOCATION_DECK, monster = function(m) return m:IsCode(60461804) end}

function s.operation(e, p)
  fuse.act(e, p)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return not m:IsAttribute(ATTRIBUTE_DARK) end)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = fuse.category, possible = fuse.can, operation = s.operation,
  })
end
