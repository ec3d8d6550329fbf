-- Hexwork Tinsmith
local s, id = GetID()

function s.initial_effect(c)
  aux.AddHexworkApprentice(c, aux.SendsFromDeck(function(card) return card:IsSetCard(0x128) and not card:IsCode(id) end))
end
