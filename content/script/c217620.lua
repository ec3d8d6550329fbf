-- The Bridge Comes Home
local s, id = GetID()

function s.initial_effect(c)
  aux.AddSynchroMixProcedure(c, Card.IsTuner, Card.IsTuner, nil, function(m) return m:IsNotTuner() and m:IsType(TYPE_SYNCHRO) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_ATTACK_DECLARED, any = true, range = LOCATION_MZONE,
    operation = function(e)
      local player = e:GetEventPlayer()
      if Duel.GetLP(player) > 500 and Duel.SelectYesNo(player, aux.Stringid(id, 0)) then Duel.PayLife(player, 500) else Duel.NegateAttack() end
    end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, category = CATEGORY_DRAW, draws = 1, condition = aux.OwnPhase(PHASE_DRAW),
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
