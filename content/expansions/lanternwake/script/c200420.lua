-- Lanternwake Oil-Seller
local s, id = GetID()

function s.filter(m) return m:IsSetCard(0x1DD) and m:IsMonster() and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true, cost = aux.BanishCost(nil, LOCATION_GRAVE)}, aux.Searches(s.filter)))
end
