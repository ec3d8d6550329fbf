-- Falcryne Evenfall
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  local answeredIn
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_MZONE, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = function() return aux.LinkWould(CATEGORY_DESTROY) end,
    cost = aux.Both(aux.TributeSelf, {act = function() answeredIn = Duel.GetTurn() end}), operation = aux.NegateAndDestroy,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function(e) return e:GetEventValue() == PHASE_END and answeredIn == Duel.GetTurn() end,
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
