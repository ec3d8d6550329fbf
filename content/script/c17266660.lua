-- Cherub Who Says Hush
local s = GetID()

function s.initial_effect(c)
  aux.AddHushingCherub(c, aux.IsMonsterEffect)
end
