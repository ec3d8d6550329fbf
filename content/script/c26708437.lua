-- Next Year's Timetable
local s = GetID()

function s.initial_effect(c)
  local coach
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(function(m) return m:IsType(TYPE_XYZ) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p)
      coach = e:GetTargets():First()
      if not coach or Duel.SpecialSummon(coach, p) == 0 then coach = nil return end
      Duel.SetCardTarget(c, coach)
      Duel.Attach(coach, Duel.Select(SELECT_ANY, p, nil, LOCATION_HAND, 0))
    end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, range = LOCATION_SZONE, filter = function(left) return left == coach end, operation = function() coach = nil end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD, condition = function() return not c:WasNegated() end,
    operation = function()
      if coach and coach:IsLocation(LOCATION_MZONE) then Duel.Destroy(coach) end
      coach = nil
    end,
  })
end
