-- Wasp in the Jam
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, times = TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED, cost = aux.SendSelf,
    operation = function(_, p)
      local function isFresh(card) return card:IsLocation(LOCATION_HAND) and card:IsPreviousLocation(LOCATION_DECK) end
      Duel.RegisterEffect(Effect.Watcher{
        event = EVENT_SENT_TO_HAND, urgent = true, reset = RESET_PHASE + PHASE_END, filter = isFresh,
        operation = function(e) Duel.Discard(e:GetEventCards():Filter(isFresh)) end,
      }, p)
    end,
  })
end
