-- Beetle in the Poor Box
local s, id = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_LINK) and not m:IsCode(id) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER})
end
