-- Hurdle at the Lych-Gate
local s = GetID()

function s.initial_effect(c)
  local turn, through = 0, {[0] = 0, [1] = 0}
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true, range = LOCATION_SZONE, filter = function(m) return m:IsPreviousLocation(LOCATION_HAND) end,
    operation = function(e)
      if turn ~= Duel.GetTurn() then turn, through = Duel.GetTurn(), {[0] = 0, [1] = 0} end
      local player = e:GetEventReasonPlayer()
      through[player] = through[player] + 1
    end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1},
    filter = function(m, _, p) return m:IsLocation(LOCATION_HAND) and turn == Duel.GetTurn() and through[p] >= 2 end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, condition = function(_, p) return Duel.GetLP(p) > 500 end,
    operation = function(_, p) Duel.PayLife(p, 500) end,
  })
end
