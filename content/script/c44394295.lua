-- Gloamrig Baling Twine
local s = GetID()

function s.isExtra(m) return m:IsFaceup() and m:IsType(TYPES_EXTRA_DECK) end

local fuse = aux.MaterialSummon{
  kind = REASON_FUSION, own = LOCATION_HAND | LOCATION_MZONE | LOCATION_DECK,
  monster = function(m) return m:IsAttribute(ATTRIBUTE_DARK) or aux.IsGloamrig(m) end,
  material = function(m, _, p) return not m:IsLocation(LOCATION_DECK) or Duel.Has(s.isExtra, p, 0, LOCATION_MZONE) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{count = 1, key = 1, category = fuse.category, possible = fuse.can, operation = fuse.act})
end
