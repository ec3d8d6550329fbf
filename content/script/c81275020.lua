-- Whirligig Humming Top
local s, id = GetID()

function s.filter(m) return aux.IsWindToy(m) and not m:IsCode(id) end

function s.initial_effect(c)
  aux.AddOwnWay(c, function(p) return aux.HasNoMonsters(nil, p) end)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.Searches(s.filter)))
end
