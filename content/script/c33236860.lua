-- Duskplume Magistrate
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Destroys(function(m) return m:IsFaceup() and m:IsAttackBelow(2000) end, 0, LOCATION_MZONE)))
end
