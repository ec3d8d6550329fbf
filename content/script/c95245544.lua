-- Hexwork Darner
local s = GetID()

function s.isHexwork(card) return card:IsSetCard(0x128) end

function s.operation(_, p)
  Duel.Draw(p, 1)
  Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.isHexwork, LOCATION_HAND, 0))
end

function s.initial_effect(c)
  aux.AddHexworkApprentice(c, {
    category = CATEGORY_DRAW, condition = aux.Exists(s.isHexwork, LOCATION_HAND), draws = 1, operation = s.operation,
  })
end
