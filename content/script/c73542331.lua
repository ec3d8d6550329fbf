-- Veilthorn Thicket, Closing In
local s, id = GetID()

local OTHER_SIDE, MAX_ZONES = 16, 2
local closed = {[0] = {}, [1] = {}} -- for each side: the zones that are overgrown, and by which copy

function s.update(side)
  local zones = 0
  for _, entry in ipairs(closed[side]) do zones = zones | entry.zone end
  Duel.CloseZones(side, zones)
end

function s.overgrow(e, p)
  local free = Duel.GetFreeZones(1 - p, LOCATION_MZONE)
  if free == 0 or #closed[1 - p] >= MAX_ZONES then return end
  table.insert(closed[1 - p], {card = e:GetHandler(), zone = Duel.SelectZone(p, free << OTHER_SIDE, 0) >> OTHER_SIDE})
  s.update(1 - p)
end

function s.wither(e)
  for side = 0, 1 do
    local count = #closed[side]
    for i = count, 1, -1 do if closed[side][i].card == e:GetHandler() then table.remove(closed[side], i) end end
    if #closed[side] < count then s.update(side) end
  end
end

-- The mark lets the Reeve be summoned with one monster.
function s.summon(e, p)
  e:GetHandler():RegisterFlagEffect(id, RESET_PHASE + PHASE_END)
  aux.SummonFrom(p, aux.IsVeilthorn, LOCATION_DECK)
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  for event, condition in pairs {[EVENT_SPECIAL_SUMMONED] = aux.WasSummonedBy(REASON_XYZ), [EVENT_PHASE_BEGINS] = aux.AnyPhase(PHASE_STANDBY)} do
    c:RegisterEffect(Effect.Trigger({
      event = event, condition = condition, count = 1, key = 1, operation = s.summon,
    }, aux.Summons(aux.IsVeilthorn, LOCATION_DECK)))
  end
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BANISHED, filter = function(card, _, p) return card:IsFacedown() and card:GetOwner() ~= p end, operation = s.overgrow,
  })
  c:RegisterEffect(Effect.Watcher{event = EVENT_LEFT_FIELD, operation = s.wither})
end
