-- Eating the Seed Corn
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    draws = 2, category = CATEGORY_DRAW,
    operation = function(_, p)
      Duel.Draw(p, 2)
      local hungryTurns = 2
      Duel.RegisterEffect(Effect.Watcher{
        event = EVENT_PHASE_BEGINS, condition = function(e) return hungryTurns > 0 and aux.OwnPhase(PHASE_STANDBY)(e, p) end,
        operation = function()
          hungryTurns = hungryTurns - 1
          Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_HAND, 0))
        end,
      }, p)
    end,
  })
end
