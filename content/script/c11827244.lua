-- Second Reading
local s = GetID()

function s.initial_effect(c)
  aux.AddSummonSpell(c, {
    kind = REASON_FUSION, monster = function(m) return m:IsRace(RACE_SPELL_CASTER) end, own = LOCATION_MZONE | LOCATION_GRAVE, to = LOCATION_REMOVED,
  })
end
