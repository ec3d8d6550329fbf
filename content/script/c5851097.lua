-- No Running on the Causeway
local s = GetID()

function s.isNew(m) return m:IsSpecialSummoned() and m:GetTurnID() == Duel.GetTurn() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = s.isNew})
end
