-- Scorchveil Hush
local s = GetID()

function s.isHeard(card, e, p) return aux.CanBeNegated(card) and Duel.Has(aux.IsKorvathFusion, p, LOCATION_MZONE, 0, 1, card) end

function s.operation(e, p)
  local speaker = Duel.Select(SELECT_FACEUP, p, aux.IsKorvathFusion, LOCATION_MZONE, 0):First()
  if not speaker then return end
  for card in Duel.Find(aux.CanBeNegated, p, LOCATION_ONFIELD, LOCATION_ONFIELD, Group.Of(speaker, e:GetHandler())):Each() do
    aux.Change(card, EFFECT_NEGATED)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_NEGATE, possible = aux.Exists(s.isHeard, LOCATION_ONFIELD, LOCATION_ONFIELD), operation = s.operation,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, condition = aux.EndsTurnOfFallenFusion,
  }, aux.SetsItself()))
end
