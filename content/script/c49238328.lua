-- Curtains Drawn Early
local s = GetID()

function s.filter(m) return m:IsFaceup() and m:IsType(TYPE_EFFECT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_NEGATE, target = aux.Target(s.filter, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(e) for m in e:GetTargets():Each() do aux.Change(m, EFFECT_NEGATED) end end,
  })
end
