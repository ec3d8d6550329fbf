-- Mirrorite in a Spoon
local s = GetID()

function s.isRite(card) return card:IsSetCard(0x244) and card:IsSpell() end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.isRite)))
end
