-- Moon in the Milk Pail
local s = GetID()

function s.condition(e)
  local c = e:GetHandler()
  return e:GetEventValue() == PHASE_END and c:IsNormalSummoned() and c:GetTurnID() == Duel.GetTurn()
end

function s.draws(_, p) return Duel.CountCards(p, LOCATION_HAND) == 0 and 1 or 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, category = CATEGORY_DRAW, condition = s.condition, draws = s.draws,
    operation = function(e, p)
      Duel.Recover(p, 500)
      Duel.Draw(p, s.draws(e, p))
    end,
  })
end
