-- Turning the Heap
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, condition = aux.Exists(Card.IsMonster, LOCATION_GRAVE, 0, 6)}, aux.Draws(2)))
end
