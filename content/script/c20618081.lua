-- Cinderkin Swift
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x204) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 1, condition = function() return c:GetTurnID() == Duel.GetTurn() end,
  }, aux.SetsFromDeck(s.isKin, LOCATION_GRAVE)))
end
