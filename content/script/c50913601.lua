-- The Sorting Office
local s = GetID()

function s.isFalcryne(m) return m:IsSetCard(0x19D) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    operation = function(_, p) aux.Search(p, s.isFalcryne) end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = s.isFalcryne, value = 300})
end
