-- Fresh Horses
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_FROM_GRAVE, possible = aux.Exists(Card.IsMonster, LOCATION_GRAVE),
    target = aux.Target(function(m) return m:IsFaceup() and m:IsType(TYPE_XYZ) end, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e, p)
      local coach = e:GetTargets():First()
      if coach then Duel.Attach(coach, Duel.Select(SELECT_XYZ_MATERIAL, p, Card.IsMonster, LOCATION_GRAVE, 0, 1, 2)) end
    end,
  })
end
