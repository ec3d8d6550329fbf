-- Chronofilch Ringleader
local s = GetID()

function s.isSpent(m) return aux.IsChronofilchXyz(m) and m:GetOverlayCount() == 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Then(aux.Searches(aux.IsChronofilchMonster), aux.SendsFromDeck(aux.IsChronofilchMonster))))
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_FROM_GRAVE}, aux.AttachesItself(s.isSpent)))
end
