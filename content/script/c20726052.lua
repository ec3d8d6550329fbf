-- Quirlish Take-Back
local s, id = GetID()

function s.filter(m) return m:IsSetCard(0x1BF) and m:IsMonster() and m:IsFaceupEx() and m:IsCanBeSpecialSummoned() end

function s.initial_effect(c)
  aux.AddQuirlishTrap(c, {
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, target = aux.Target(s.filter, LOCATION_GRAVE | LOCATION_REMOVED, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
