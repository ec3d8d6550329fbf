-- Moon in the Milk Pail
local s = GetID()

function s.condition(e)
  local c = e:GetHandler()
  return e:GetEventValue() == PHASE_END and c:IsNormalSummoned() and c:GetTurnID() == Duel.GetTurn()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, category = CATEGORY_DRAW, condition = s.condition,
    operation = function(_, p)
      Duel.Recover(p, 500)
      if Duel.CountCards(p, LOCATION_HAND) == 0 then Duel.Draw(p, 1) end
    end,
  })
end
