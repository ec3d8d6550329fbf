-- Book Read from the Back
local s, id = GetID()

function s.isOpen(card) return card:IsFaceup() and card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{operation = function() Duel.ReverseDecks(true) end})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, operation = function(_, p) Duel.ReverseDecks(Duel.Has(s.isOpen, p, LOCATION_SZONE, LOCATION_SZONE)) end,
  })
end
