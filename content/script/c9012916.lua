-- Duskplume Parliament, All Rising
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Recovers(function(m) return aux.IsDuskplume(m) and m:IsLevelBelow(4) end)))
end
