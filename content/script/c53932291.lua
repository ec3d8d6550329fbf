-- Whirligig Sycamore Key
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = function(_, p) return Duel.HasRoomFor(c, p) and Duel.Has(aux.AND(Card.IsFaceup, aux.IsWindMonster), p, LOCATION_MZONE) end,
  })
  c:RegisterEffect(Effect.Ignition({cost = aux.TributeSelf}, aux.Summons(aux.AND(aux.IsWindToy, Card.IsTuner), LOCATION_DECK)))
end
