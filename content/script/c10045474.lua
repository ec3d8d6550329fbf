-- A Finger on the Lips
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_NEGATE, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(e) for hushed in e:GetTargets():Each() do aux.Change(hushed, EFFECT_NEGATED) end end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND, filter = function(self) return Duel.CountCards(self:GetControler(), LOCATION_ONFIELD) == 0 end,
  })
end
