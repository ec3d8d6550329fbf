-- Cinderkin Lurcher
local s = GetID()

function s.fetch(e, p)
  if Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) > 0 then aux.SummonSelf()(e, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 1, target = aux.Target(aux.IsCinderkinLink, LOCATION_GRAVE, 0, 1, 1, SELECT_TO_DECK), operation = s.fetch,
  }, aux.SummonsItself()))
end
