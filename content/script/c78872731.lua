-- Beastclock Stoat
local s = GetID()

function s.initial_effect(c)
  -- What it gives to its holder is in aux.AddBeastclockHour.
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.SendsFromDeck(aux.IsBeastclock)))
end
