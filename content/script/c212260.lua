-- Hollow Vigil Standard-Bearer
local s = GetID()

function s.operation(_, p)
  aux.BanishUntil(p, Duel.PickAtRandom(p, Duel.GetCards(p, 0, LOCATION_HAND), 1), aux.TheirPhase(PHASE_END))
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1D5) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_BANISH, cost = aux.DetachCost(1), possible = aux.Exists(nil, 0, LOCATION_HAND), operation = s.operation,
  })
end
