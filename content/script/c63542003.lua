-- Angel with a Broom
local s = GetID()

function s.initial_effect(c)
  aux.AddTidyingAngel(c)
end
