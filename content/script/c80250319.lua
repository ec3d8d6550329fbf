-- Bogleap, the Other Twin
local s, id = GetID()

function s.isTwin(m) return m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Then(aux.Revives(s.isTwin), aux.Searches(aux.IsBogleap))))
end
