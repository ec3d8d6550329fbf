-- Whirligig Sycamore Key
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(aux.AND(Card.IsFaceup, aux.IsWindMonster), LOCATION_MZONE),
  })
  c:RegisterEffect(Effect.Ignition({cost = aux.TributeSelf}, aux.Summons(aux.AND(aux.IsWindToy, Card.IsTuner), LOCATION_DECK)))
end
