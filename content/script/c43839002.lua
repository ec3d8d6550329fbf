-- Tessel Lifted for Cleaning
local s = GetID()

function s.operation(e, p)
  if #aux.BanishUntil(p, e:GetTargets(), aux.AnyPhase(PHASE_STANDBY)) > 0 then aux.Search(p, aux.IsTesselPiece) end
end

function s.canBeLifted(m) return m:IsAbleToRemove() and not m:IsToken() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    also = CATEGORY_BANISH, target = aux.Target(s.canBeLifted, LOCATION_MZONE, 0, 1, 1, SELECT_BANISH), operation = s.operation,
  }, aux.Searches(aux.IsTesselPiece)))
end
