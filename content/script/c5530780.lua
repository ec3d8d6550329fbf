-- Cloisteria Librarian, Saying Hush
local s = GetID()

function s.rally(_, p)
  for m in Duel.Find(Card.IsFaceup, p, LOCATION_MZONE):Filter(Card.IsType, TYPE_XYZ):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 800) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, condition = aux.IsNewlyProfessed}, aux.Negates(nil, 0, LOCATION_MZONE)))
  c:RegisterEffect(Effect.Ignition{desc = 1, count = 1, key = 2, cost = aux.DetachCost(1), operation = s.rally})
end
