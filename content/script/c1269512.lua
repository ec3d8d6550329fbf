-- Drummer Who Wakes the Valley
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_ATTACK_DECLARED, any = true, condition = function() return Duel.GetAttacker() == c end,
    operation = function(_, p) for m in Duel.Find(Card.IsFaceup, p, LOCATION_MZONE, 0, c):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 400) end end,
  })
end
