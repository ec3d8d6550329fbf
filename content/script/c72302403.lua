-- Ring of Cold Stones
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    stays = true,
    operation = function(e, p)
      Duel.ChangePosition(Duel.Find(Card.IsFacedown, p, 0, LOCATION_MZONE), POS_FACEUP_DEFENSE)
      e:GetHandler():AddCounter(1, 3)
    end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE,
    condition = aux.TheirPhase(PHASE_END),
    operation = function(e)
      local ring = e:GetHandler()
      ring:RemoveCounter(1, 1)
      if ring:GetCounter(1) == 0 then Duel.Destroy(ring) end
    end,
  })
end
