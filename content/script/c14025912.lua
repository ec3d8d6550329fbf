-- Carry the One
local s = GetID()

function s.filter(c)
  if not (c:IsSetCard(0x1D1) and c:IsMonster()) then return false end
  if c:IsLocation(LOCATION_MZONE) then return c:IsFaceup() end
  return c:IsCanBeSpecialSummoned()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(s.filter, LOCATION_MZONE | LOCATION_GRAVE, 0, 1, 1, SELECT_OPERATE),
    operation = function(e, p)
      local chosen = e:GetTargets():First()
      if not chosen then return end
      if chosen:IsLocation(LOCATION_MZONE) then aux.Change(chosen, EFFECT_ADD_ATTACK, 1000) else Duel.SpecialSummon(chosen, p) end
    end,
  })
end
