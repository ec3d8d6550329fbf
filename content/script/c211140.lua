-- Thornwick Magpie
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x1D4) and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.filter)))
end
