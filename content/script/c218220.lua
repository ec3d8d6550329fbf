-- Cards on the Table, Please
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, must = true, condition = function(e) return e:GetEventValue() == PHASE_END end,
    operation = function(_, p)
      for player = 0, 1 do Duel.Reveal(1 - player, Duel.GetCards(player, LOCATION_HAND)) end
      local own, theirs = Duel.CountCards(p, LOCATION_HAND), Duel.CountCards(p, 0, LOCATION_HAND)
      if own ~= theirs then Duel.Recover(own < theirs and p or 1 - p, 300) end
    end,
  })
end
