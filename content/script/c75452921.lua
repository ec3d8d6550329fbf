-- Bad Dream of Dogs
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = POINTED_AT})
end
