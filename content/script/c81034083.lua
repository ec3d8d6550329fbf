-- Usher with No List
local s = GetID()

function s.filter(card) return card:IsCode(80312545, 27439792) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.Searches(s.filter)))
end
