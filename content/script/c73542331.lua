-- Veilthorn Thicket, Closing In
local s, id = GetID()

local OTHER_SIDE, MAX_ZONES, CLOSED = 16, 2, 1

function s.overgrow(e, p)
  local thicket, free = e:GetHandler(), Duel.GetFreeZones(1 - p, LOCATION_MZONE)
  if free == 0 or thicket:GetFlagEffect(CLOSED) >= MAX_ZONES then return end
  thicket:RegisterFlagEffect(CLOSED)
  Duel.CloseZones(1 - p, Duel.SelectZone(p, free << OTHER_SIDE, 0) >> OTHER_SIDE, thicket)
end

-- The mark lets the Reeve be summoned with one monster.
function s.mark(e) e:GetHandler():RegisterFlagEffect(id, RESET_PHASE + PHASE_END) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_SPECIAL_SUMMONED, EVENT_PHASE_BEGINS}, range = LOCATION_MZONE, count = 1, key = 1, cost = s.mark,
    condition = function(e) return e:GetEventValue() == PHASE_STANDBY or #e:GetEventCards() > 0 and e:GetHandler():IsSummonType(REASON_XYZ) end,
  }, aux.Summons(aux.IsVeilthorn, LOCATION_DECK)))
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BANISHED, filter = function(card, _, p) return card:IsFacedown() and card:GetOwner() ~= p end, operation = s.overgrow,
  })
end
