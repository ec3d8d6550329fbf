-- Book Read from the Back
local s = GetID()

function s.initial_effect(c)
  local isOpen = false
  c:RegisterEffect(Effect.Activation{
    operation = function()
      isOpen = true
      Duel.ReverseDecks()
    end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, condition = function() return isOpen end,
    operation = function()
      isOpen = false
      Duel.ReverseDecks()
    end,
  })
end
