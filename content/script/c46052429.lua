-- Snow Asked For by Name
local s = GetID()

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_RITUAL, own = LOCATION_DECK, material = function(m) return m:IsType(TYPE_NORMAL) end, exact = true})
end
