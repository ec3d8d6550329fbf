-- Tessel Honeycomb
local s = GetID()

function s.isCyberse(m) return m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isCyberse, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = {LOCATION_MZONE, 0}, filter = aux.AND(Card.IsFaceup, s.isCyberse)})
end
