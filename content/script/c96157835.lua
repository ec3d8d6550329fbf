-- Dovecote Keeper
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Summons(aux.IsDovecote, LOCATION_DECK)))
end
