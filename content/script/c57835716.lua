-- Dirgewright Harper
local s, id = GetID()

function s.initial_effect(c)
  aux.AddDirgeFromGrave(c, {}, aux.Summons(function(m) return aux.IsDirgewrightMonster(m) and not m:IsCode(id) end, LOCATION_DECK))
end
