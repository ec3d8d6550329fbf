-- Tessel Loose Tile
local s = GetID()

function s.operation(e, p)
  if aux.SummonSelf()(e, p) then aux.Change(e:GetHandler(), EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, operation = s.operation}, aux.SummonsItself()))
end
