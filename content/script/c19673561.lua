-- Hexwork Pattern Book
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkFixture(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED_BY_BATTLE, range = LOCATION_SZONE, desc = 2, count = 1, condition = aux.HasSpellcaster,
    filter = function(m, _, p) return m:IsPreviousControler(1 - p) end,
  }, aux.Draws(1)))
end
