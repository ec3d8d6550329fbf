-- Moorwatch Quartermaster
local s = GetID()

function s.filter(c) return c:IsSpell() and c:IsType(TYPE_EQUIP) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, canMiss = true, count = 1, key = 1,
  }, aux.Searches(s.filter)))
end
