-- Ladybird Whose House Is on Fire
local s = GetID()

function s.filter(m) return m:IsMonster() and m:IsSetCard(0x204) and m:IsLevelBelow(3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.Searches(s.filter)))
end
