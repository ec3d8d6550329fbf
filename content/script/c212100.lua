-- Hollow Vigil Widow
local s = GetID()

function s.filter(c) return c:IsSetCard(0x1D5) and not c:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, count = 1, key = 1}, aux.Searches(s.filter)))
end
