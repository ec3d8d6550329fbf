-- Ironronin Spare Stovepipe
local s, id = GetID()

function s.initial_effect(c)
  aux.AddIronroninSpare(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, condition = aux.CameFromField}, aux.Searches(aux.OtherIronronin(id))))
end
