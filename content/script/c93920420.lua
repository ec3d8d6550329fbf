-- Dirgewright Long Horn
local s, id = GetID()

function s.filter(m) return m:IsFaceup() and aux.IsDirgewrightMonster(m) and not m:IsCode(id) end

function s.initial_effect(c)
  aux.AddDirgeFromGrave(c, {
    category = CATEGORY_SPECIAL_SUMMON, target = aux.Target(aux.CanSummon(s.filter), LOCATION_REMOVED, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
