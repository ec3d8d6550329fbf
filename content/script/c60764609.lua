-- Master Chandler
local s = GetID()

function s.isBook(card) return card:IsCode(98567237) end

function s.meltDown(e, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, aux.IsLightFiend, LOCATION_GRAVE, 0, 1, 1, e:GetHandler()), SEQ_DECKSHUFFLE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.isBook)))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = {can = aux.Exists(aux.IsLightFiend, LOCATION_GRAVE), act = s.meltDown},
  }, aux.SummonsItself()))
end
