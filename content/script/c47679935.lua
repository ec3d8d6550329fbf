-- Loft behind the Clock Face
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    operation = function(_, p) aux.SearchFirst(p, function(m) return m:IsCode(86120751) end) end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 200, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsType(TYPE_FUSION) end,
  })
end
