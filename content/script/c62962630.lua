-- Murkcrown Fool
local s = GetID()

function s.wasOwnFusion(m, _, p) return m:IsType(TYPE_FUSION) and m:IsPreviousLocation(LOCATION_MZONE) and m:IsPreviousControler(p) end

function s.comeBack(e, p)
  if not aux.SummonSelf()(e, p) then return end
  aux.Change(e:GetTargets(), EFFECT_NEGATED)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.Searches(aux.IsScorchveil)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, filter = s.wasOwnFusion, range = LOCATION_GRAVE, desc = 1, count = 1, key = 1,
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE | CATEGORY_NEGATE,
    target = aux.Target(aux.CanBeNegated, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE), possible = aux.CanSummonSelf, operation = s.comeBack,
  })
end
