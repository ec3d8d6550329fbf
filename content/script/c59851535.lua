-- Hexwork Crockmender
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkApprentice(c, aux.Recovers(function(card) return card ~= c and card:IsSetCard(0x128) end))
end
