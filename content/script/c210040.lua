-- Falcryne Postscript
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = aux.Exists(function(m) return m:IsFaceup() and m:IsSetCard(0x19D) end, LOCATION_MZONE), possible = aux.CanSummonSelf,
    operation = function(e, p)
      if aux.SummonSelf()(e, p) then aux.Change(c, EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
    end,
  })
end
