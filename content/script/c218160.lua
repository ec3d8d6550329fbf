-- Road Closed for the Season
local s = GetID()

local OTHER_SIDE = 16

-- The bits of the other player's free main zones, as that player sees them.
function s.freeZones(p) return Duel.GetFreeZones(1 - p, LOCATION_MZONE) | Duel.GetFreeZones(1 - p, LOCATION_SZONE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = function(_, p) return s.freeZones(p) ~= 0 end,
    operation = function(_, p)
      local free = s.freeZones(p)
      if free ~= 0 then Duel.CloseZones(1 - p, Duel.SelectZone(p, free << OTHER_SIDE) >> OTHER_SIDE, c) end
    end,
  })
end
