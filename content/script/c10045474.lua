-- A Finger on the Lips
local s = GetID()

function s.operation(e, p)
  aux.Change(e:GetTargets(), EFFECT_NEGATED)
  if not aux.WasPlayedFromHand(e) then aux.NegateColumn(e:GetHandler(), p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_NEGATE, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE),
    operation = s.operation,
  })
  aux.AddPlayFromEmptyField(c)
end
