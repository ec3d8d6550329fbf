-- Embercrest Kindler
local s, id = GetID()

function s.isMate(m) return aux.IsEmbercrestMonster(m) and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.SendCost(nil, LOCATION_HAND | LOCATION_ONFIELD),
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, count = 1, key = 2}, aux.Summons(s.isMate, LOCATION_DECK)))
end
