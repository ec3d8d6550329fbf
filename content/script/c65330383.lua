-- Bad Dream of Wings
local s = GetID()

function s.isVisitor(m) return m:IsLocation(LOCATION_MZONE) and m:IsSpecialSummoned() end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 3, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}, filter = s.isVisitor})
end
