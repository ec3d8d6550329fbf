-- Voltwyrm Thunderhead
local s = GetID()

function s.isThunder(m) return m:IsRace(RACE_THUNDER) end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, s.isThunder, 2)
  c:EnableReviveLimit()
  aux.AddTributeWay(c, LOCATION_EXTRA, function(m) return s.isThunder(m) and m:IsType(TYPE_EFFECT) and not m:IsType(TYPE_FUSION) end)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SEARCH, targetRange = {0, 1}})
  aux.AddBanishInstead(c, s.isThunder)
end
