-- Let Sleeping Things Lie
local s = GetID()

function s.wasWoken(e, p)
  local card = e:GetHandler()
  return aux.CameFromField(e) and card:IsPreviousPosition(POS_FACEDOWN) and aux.MovedByEffect(e) and card:GetReasonPlayer() ~= p
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, condition = s.wasWoken}, aux.SummonsFromDecks()))
end
