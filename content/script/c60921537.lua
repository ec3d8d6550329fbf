-- Creedmark Roll of the Departed
local s = GetID()

function s.initial_effect(c)
  aux.AddSummonSpell(c, {
    kind = REASON_RITUAL, from = LOCATION_HAND | LOCATION_GRAVE, monster = function(m) return m:IsSetCard(0x145) end,
    own = LOCATION_GRAVE, material = function(m) return m:IsType(TYPE_FUSION | TYPE_SYNCHRO) end,
  })
end
