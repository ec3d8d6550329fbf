-- Filed under Peat
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.SendsFromDeck(aux.NOT(Card.IsMonster))))
end
