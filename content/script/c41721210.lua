-- Umbravoke Reader on Dragonback
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 46986414, function(m) return m:IsRace(RACE_DRAGON) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_CODE, range = LOCATION_MZONE | LOCATION_GRAVE, value = 46986414})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = {LOCATION_SPELLTRAP, 0}, from = aux.FromOpponent})
end
