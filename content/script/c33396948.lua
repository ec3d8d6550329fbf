-- First Stone, the Listening Face
local s = GetID()

local STONES, WIN_REASON = {33396948, 7902349, 70903634, 44519536, 8124921}, 16

function s.isComplete(_, p)
  local hand = Duel.GetCards(p, LOCATION_HAND)
  for _, stone in ipairs(STONES) do
    if not hand:Any(Card.IsCode, stone) then return false end
  end
  return true
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Watcher{
    event = {EVENT_DRAWN, EVENT_SENT_TO_HAND},
    any = true, seesEarlier = true, range = LOCATION_HAND, condition = s.isComplete, operation = function(_, p) Duel.Win(p, WIN_REASON) end,
  })
end
