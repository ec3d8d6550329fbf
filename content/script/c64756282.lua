-- Hexwork Errand Girl
local s = GetID()

function s.isCopied(card) return card:IsSetCard(0x128) and card:IsSpell() and card:IsAbleToRemove() end

function s.initial_effect(c)
  local target = aux.CopyTarget(s.isCopied, LOCATION_GRAVE, 0, SELECT_BANISH, function(card) Duel.Banish(card) end)
  aux.AddHexworkApprentice(c, {target = target, operation = aux.RunCopy})
end
