-- No Words after Curfew
local s, id = GetID()

function s.isUnread(c)
  if not c:IsSpell() or c:IsCode(id, 49238328) then return false end
  return c:IsLocation(LOCATION_HAND) or (c:IsLocation(LOCATION_SZONE) and c:IsFacedown() and c:GetTurnID() == Duel.GetTurn())
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 1}, filter = s.isUnread})
end
