-- Plough That Went for a Soldier
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsRace(RACE_WARRIOR) end, function(m) return m:IsRace(RACE_MACHINE) end)
  c:EnableReviveLimit()
end
