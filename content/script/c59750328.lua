-- Everything out of the Larder
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    draws = 2, category = CATEGORY_DRAW,
    condition = function(e, p) return #Duel.GetCards(p, LOCATION_HAND):Without(e:GetHandler()) <= 2 end,
    operation = function(_, p)
      Duel.Draw(p, 2)
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
      Duel.RegisterEffect(Effect.Watcher{
        event = EVENT_PHASE_BEGINS, reset = RESET_PHASE + PHASE_END, condition = function(e) return e:GetEventValue() == PHASE_END end,
        operation = function() Duel.SendToGrave(Duel.GetCards(p, LOCATION_HAND)) end,
      }, p)
    end,
  })
end
