-- Mirrorite in a Puddle
local s = GetID()

function s.isFromExtraDeck(m) return m:IsOriginalType(TYPES_EXTRA_DECK) end
function s.isStagehand(m) return m:IsSetCard(0x244) and m:IsMonster() and not m:IsType(TYPE_RITUAL) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {0, LOCATION_MZONE}, filter = s.isFromExtraDeck})
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Recovers(s.isStagehand)))
end
