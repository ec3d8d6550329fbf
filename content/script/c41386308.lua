-- Cinderling Bell-Wire
local s, id = GetID()

function s.filter(m) return m:IsSetCard(0x1D2) and m:IsMonster() and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SENT_TO_GRAVE}, count = 1, key = 1}, aux.Searches(s.filter)))
end
