-- Thornvow Betrothed
local s = GetID()

function s.isBanns(card) return card:IsCode(65261141) end
function s.isBride(m) return m:IsCode(78371393) end

function s.initial_effect(c)
  aux.AddThorns(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.AND(aux.HasNoMonsters, aux.Exists(nil, 0, LOCATION_MZONE)),
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 2}, aux.Searches(s.isBanns)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 3,
  }, aux.Summons(s.isBride, LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE)))
end
