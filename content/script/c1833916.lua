-- Old Soldier Who Hears a Scuffle
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_DAMAGED, EVENT_BATTLE_DAMAGE}, range = LOCATION_GRAVE, count = 1, key = 1, damageStep = true,
    condition = function(e, p) return e:GetEventPlayer() == p end,
  }, aux.SummonsItself()))
end
