-- Dirgewright Drummer Boy
local s, id = GetID()

function s.initial_effect(c)
  aux.AddDirgeFromGrave(c, {}, aux.Revives(function(m) return aux.IsDirgewrightMonster(m) and not m:IsCode(id) end))
end
