-- Lady Who Shuts the Moor
local s = GetID()

function s.operation(_, p)
  for m in Duel.Find(aux.CanBeNegated, p, 0, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_NEGATED, nil, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 4, 5, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), category = CATEGORY_NEGATE,
    possible = aux.Exists(aux.CanBeNegated, 0, LOCATION_MZONE), operation = s.operation,
  })
end
