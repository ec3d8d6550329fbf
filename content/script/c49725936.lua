-- Beadle with Three Staves
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({desc = 0, count = 1, condition = aux.AnswersOpponent(aux.IsSpellEffect)}, aux.Counters()))
end
