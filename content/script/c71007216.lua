-- Galewisp Window Chime
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.Searches(function(m) return m:IsMonster() and m:IsSetCard(0x1E2) and not m:IsCode(id) end)))
end
