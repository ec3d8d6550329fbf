-- Moorwatch Midwife
local s = GetID()

function s.filter(m) return m:IsSetCard(0x1D8) and m:IsType(TYPE_NORMAL) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.filter, LOCATION_GRAVE),
    operation = function(_, p)
      local born = aux.Search(p, s.filter, LOCATION_GRAVE):First()
      if born then Duel.Recover(p, 100 * born:GetLevel()) end
    end,
  })
end
