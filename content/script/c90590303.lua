-- Badger Sleeping It Off
local s = GetID()

s.detach = aux.DetachCost(1)

function s.upkeep(e, p)
  if s.detach.can(e, p) then s.detach.act(e, p) else Duel.Destroy(e:GetHandler()) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  local function isLulled(m) return m ~= c and c:IsDefensePos() end
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = isLulled})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = isLulled})
  c:RegisterEffect(Effect.Watcher{event = EVENT_PHASE_BEGINS, condition = aux.OwnPhase(PHASE_STANDBY), operation = s.upkeep})
end
