-- Veyrn Drover on a Buzzard
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroSetCard(0x252) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.ShuffleBackCost(aux.IsVeyrn, LOCATION_GRAVE, 2)}, aux.Destroys(nil, 0, LOCATION_MZONE)))
end
