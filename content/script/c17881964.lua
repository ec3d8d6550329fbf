-- Two Boys in One Hauberk
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsRace(RACE_WARRIOR) end, 2)
  c:EnableReviveLimit()
end
