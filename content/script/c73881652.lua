-- One More Turn of the Key
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Attaches(aux.IsBeastclockXyz, aux.IsSmallBeastclock, LOCATION_DECK)))
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, category = CATEGORY_TO_DECK | CATEGORY_FROM_GRAVE,
    condition = aux.ArrivedEarlier, cost = aux.BanishSelf, possible = aux.Exists(aux.IsBeastclockXyz, LOCATION_GRAVE),
    operation = function(_, p) Duel.SendToDeck(Duel.Find(aux.IsBeastclockXyz, p, LOCATION_GRAVE), SEQ_DECKSHUFFLE) end,
  })
end
