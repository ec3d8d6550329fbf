-- A Name across the Heather
local s = GetID()

function s.initial_effect(c)
  local bind, called = aux.AddBond(c), nil
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p)
      called = e:GetTargets():First()
      if called and Duel.SpecialSummon(called, p, POS_FACEUP_ATTACK) > 0 then bind(called) end
    end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_TARGET_LEFT, range = LOCATION_SZONE, operation = function() if called:IsReason(REASON_DESTROY) then Duel.Destroy(c) end end,
  })
end
