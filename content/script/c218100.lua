-- Family Tree, Heavily Pruned
local s = GetID()

local COMMON = (RACE_DIVINE_BEAST - 1) | RACE_WYRM | RACE_CYBERSE | RACE_ILLUSION

function s.initial_effect(c)
  local family = 0
  c:RegisterEffect(Effect.Activation{damageStep = true, operation = function(_, p) family = Duel.AnnounceRace(p, COMMON) end})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_SET_RACE, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function() return family ~= 0 end, value = function() return family end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, value = -200,
    filter = function(m) return family ~= 0 and not m:IsOriginalRace(family) end,
  })
end
