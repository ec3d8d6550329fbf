-- Aeonward Tarn, Hour of Still Water
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    possible = aux.Exists(Card.IsCanTurnSet, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.ChangePosition(Duel.Find(Card.IsCanTurnSet, p, 0, LOCATION_MZONE), POS_FACEDOWN_DEFENSE) end,
  })
end
