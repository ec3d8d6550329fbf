-- Tessel Peacock
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED}, aux.Revives(aux.IsTesselPiece)))
end
