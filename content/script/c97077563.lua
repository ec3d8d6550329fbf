-- A Name across the Heather
local s = GetID()

function s.initial_effect(c)
  local called
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p)
      called = e:GetTargets():First()
      if called and Duel.SpecialSummon(called, p, POS_FACEUP_ATTACK) > 0 then Duel.SetCardTarget(c, called) else called = nil end
    end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, condition = function() return not c:WasNegated() end,
    operation = function()
      if called and called:IsLocation(LOCATION_MZONE) then Duel.Destroy(called) end
      called = nil
    end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, range = LOCATION_SZONE, filter = function(left) return left == called end,
    operation = function()
      local isDestroyed = called:IsReason(REASON_DESTROY)
      called = nil
      if isDestroyed then Duel.Destroy(c) end
    end,
  })
end
