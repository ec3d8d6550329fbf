-- Swift from the Far Side
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1,
    target = aux.Target(aux.AND(Card.IsFaceup, Card.IsMonster), LOCATION_REMOVED, 0, 1, 1, SELECT_TO_DECK),
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) end end,
  }, aux.SummonsItself()))
end
