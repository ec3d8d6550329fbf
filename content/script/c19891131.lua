-- Chronofilch Ringleader
local s = GetID()

function s.isSpent(m) return aux.IsChronofilchXyz(m) and m:GetOverlayCount() == 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1,
    operation = function(_, p) if #aux.Search(p, aux.IsChronofilchMonster) > 0 then aux.SendFromDeck(p, aux.IsChronofilchMonster) end end,
  }, aux.Searches(aux.IsChronofilchMonster)))
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_FROM_GRAVE}, aux.AttachesItself(s.isSpent)))
end
