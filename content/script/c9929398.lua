-- Rook with a Following
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = aux.HasNoMonsters})
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = function() return c:IsPreviousLocation(LOCATION_HAND) end}, aux.MakesToken(id + 1)))
end
