-- Fused at the Edges
local s = GetID()

function s.initial_effect(c)
  aux.AddSummonSpell(c, {
    kind = REASON_FUSION, monster = function(m) return m:IsSetCard(0x1DA) end, own = LOCATION_MZONE | LOCATION_GRAVE, to = LOCATION_REMOVED,
  })
end
