-- Beacon for the Beast-Folk
local s = GetID()

function s.isBeastWarrior(m) return m:IsRace(RACE_BEAST_WARRIOR) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    operation = function(_, p) aux.Search(p, function(m) return s.isBeastWarrior(m) and m:IsLevelBelow(4) end) end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 100, targetRange = {LOCATION_MZONE, 0}, filter = s.isBeastWarrior})
end
