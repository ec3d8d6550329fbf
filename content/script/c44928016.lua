-- Wallflower, Asked at Last
local s = GetID()

function s.operation(e, p)
  if aux.SummonSelf()(e, p) then aux.Change(e:GetHandler(), EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, operation = s.operation,
    condition = aux.Exists(aux.AND(Card.IsFaceup, Card.IsTuner), LOCATION_MZONE),
  }, aux.SummonsItself()))
end
