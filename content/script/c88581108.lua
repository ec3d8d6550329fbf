-- Dovecote Flock That Hides the Sun
local s = GetID()

function s.darken(_, p)
  local spared = Duel.AnnounceAttribute(p, (ATTRIBUTE_DIVINE << 1) - 1)
  local function isHidden(m) return m:IsLocation(LOCATION_MZONE) and not m:IsAttribute(spared) end
  aux.Forbid(1 - p, EFFECT_CANNOT_ACTIVATE, isHidden)
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, filter = isHidden, reset = RESET_PHASE + PHASE_END}, p)
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{count = 1, cost = aux.DetachCost(1), operation = s.darken})
end
