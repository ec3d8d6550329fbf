-- Cinderkin Inglenook
local s = GetID()

function s.initial_effect(c)
  -- The monsters carry the procedure: aux.AddCinderkinRelink.
  c:RegisterEffect(Effect.Activation{})
end
