-- Ledgerwick Bailiff's Cat
local s, id = GetID()

function s.isPrice(card) return card:IsFaceupEx() and (card:IsSetCard(0xAF) or card:IsSetCard(0xAE)) and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, cost = aux.SendCost(s.isPrice, LOCATION_HAND | LOCATION_ONFIELD),
  }, aux.SummonsItselfUntilBanished()))
end
