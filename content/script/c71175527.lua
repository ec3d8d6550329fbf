-- Veyrn Whistler
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.Revives(aux.AND(aux.IsWindMonster, Card.IsTuner))))
end
