-- Duskplume Knocker-Up
local s = GetID()

function s.isSleeper(m) return aux.IsDuskplume(m) and m:IsLevelBelow(4) and not m:IsTuner() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Revives(s.isSleeper)))
end
