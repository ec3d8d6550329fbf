-- Calcurion Proof
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_UNAFFECTED, from = aux.FromOpponent,
    condition = function() return c:GetSequence() > 4 end,
  })
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
