-- Chronofilch Fence
local s = GetID()

function s.filter(card) return card:IsSetCard(0x217) and card:IsTrap() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishSelf}, aux.Searches(s.filter)))
end
