-- Somebody at the Door
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.HasNoMonsters,
  }, aux.Summons(function(m) return m:IsType(TYPE_NORMAL) and m:IsLevelBelow(4) end, LOCATION_DECK)))
end
