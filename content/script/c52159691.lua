-- Dovecote Tumbler
local s = GetID()

function s.hasMaterial(m) return m:GetOverlayCount() > 0 end

function s.detach(_, p)
  local holder = Duel.Select(SELECT_DETACH_FROM, p, s.hasMaterial, LOCATION_MZONE, 0):First()
  Duel.SendToGrave(Duel.SelectFrom(p, holder:GetOverlayGroup(), 1, 1, SELECT_DETACH_MATERIAL))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, cost = {can = aux.Exists(s.hasMaterial, LOCATION_MZONE), act = s.detach},
  }, aux.SummonsItself()))
end
