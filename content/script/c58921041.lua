-- No Words after Curfew
local s = GetID()

function s.isUnread(card)
  if not card:IsSpell() then return false end
  return card:IsLocation(LOCATION_HAND) or (card:IsLocation(LOCATION_SZONE) and card:IsFacedown() and card:GetTurnID() == Duel.GetTurn())
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{times = TIMING_DRAW_PHASE | TIMING_STANDBY_PHASE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 1}, filter = s.isUnread})
end
