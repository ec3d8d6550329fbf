-- Next Year's Timetable
local s = GetID()

function s.initial_effect(c)
  local bind = aux.AddBond(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(function(m) return m:IsType(TYPE_XYZ) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    possible = aux.Exists(nil, LOCATION_HAND),
    operation = function(e, p)
      local coach = e:GetTargets():First()
      if not coach or Duel.SpecialSummon(coach, p) == 0 then return end
      bind(coach)
      Duel.Attach(coach, Duel.Select(SELECT_XYZ_MATERIAL, p, nil, LOCATION_HAND, 0))
    end,
  })
end
