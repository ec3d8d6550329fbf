-- Road Closed for the Season
local s = GetID()

local OTHER_SIDE, SPELL_ROW = 16, 8

-- The bits of the other player's free main zones, as he sees them himself.
function s.freeZones(p)
  local free = 0x1F1F
  for card in Duel.GetCards(p, 0, LOCATION_ONFIELD):Each() do
    free = free & ~(1 << card:GetSequence() + (card:IsLocation(LOCATION_SZONE) and SPELL_ROW or 0))
  end
  return free
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = function(_, p) return s.freeZones(p) ~= 0 end,
    operation = function(_, p)
      local free = s.freeZones(p)
      if free ~= 0 then Duel.CloseZones(1 - p, Duel.SelectZone(p, free << OTHER_SIDE) >> OTHER_SIDE) end
    end,
  })
  c:RegisterEffect(Effect.Watcher{event = EVENT_LEFT_FIELD, operation = function() Duel.CloseZones(1 - c:GetPreviousControler(), 0) end})
end
