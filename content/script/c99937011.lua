-- Angel with a Rake
local s = GetID()

function s.initial_effect(c)
  aux.AddTidyingAngel(c)
end
