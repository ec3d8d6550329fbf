-- Mirrorite in a Shop Window
local s, id = GetID()

function s.isOther(card) return card:IsSetCard(0x244) and not card:IsCode(id) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.isOther)))
end
