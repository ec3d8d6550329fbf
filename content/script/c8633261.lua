-- Embercrest Kindler
local s, id = GetID()

local PLACES = LOCATION_HAND | LOCATION_ONFIELD

function s.isMate(m) return aux.IsEmbercrestMonster(m) and not m:IsCode(id) end

function s.initial_effect(c)
  local function isFuel(card, p) return card:IsAbleToGrave() and Duel.HasRoomFor(c, p, card) end
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, condition = function(_, p) return Duel.Has(isFuel, p, PLACES, 0, 1, c, p) end,
    cost = function(_, p) Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, isFuel, PLACES, 0, 1, 1, c, p)) end,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, count = 1, key = 2}, aux.Summons(s.isMate, LOCATION_DECK)))
end
