-- Glasswright Foreman Dorrel
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1DA) and c:IsMonster() and not c:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Searches(s.filter)))
end
