-- Korvath's Stoat
local s = GetID()

local PLACES = LOCATION_DECK | LOCATION_GRAVE | LOCATION_REMOVED

function s.isWanted(card) return aux.IsScorchveil(card) and (card:IsFaceup() or not card:IsLocation(LOCATION_REMOVED)) end

function s.swap(_, p)
  if #aux.Search(p, s.isWanted, PLACES) > 0 then Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0), SEQ_DECKBOTTOM) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(aux.IsKorvathFusion, LOCATION_MZONE | LOCATION_GRAVE),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 1, count = 1, key = 2, operation = s.swap,
  }, aux.Searches(s.isWanted, PLACES)))
end
