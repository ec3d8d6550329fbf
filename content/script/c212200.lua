-- Relief of the Watch
local s = GetID()

function s.filter(m) return m:IsSetCard(0x1D5) and m:IsType(TYPE_XYZ) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(aux.CanSummon(s.filter), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p)
      local watch = e:GetTargets():First()
      if watch and Duel.SpecialSummon(watch, p) > 0 then Duel.Attach(watch, c) end
    end,
  })
end
