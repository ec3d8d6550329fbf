-- Just Cause or Impediment
local s, id = GetID()

s.detach = aux.DetachCost(1)

function s.object(e, p)
  if not Duel.NegateEffect() or not s.detach.can(e, p) or Duel.CountCards(p, 0, LOCATION_ONFIELD) == 0 then return end
  if not Duel.SelectYesNo(p, aux.Stringid(id, 0)) then return end
  s.detach.act(e, p)
  Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD))
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 10, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL})
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 1, count = 1, key = 1, category = CATEGORY_NEGATE | CATEGORY_DESTROY, condition = aux.AnswersOpponent(), cost = aux.DetachCost(1),
    possible = aux.AnswersAnEffect, operation = s.object,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_ATTACK_DECLARED, any = true, desc = 2, count = 1, key = 2, condition = function() return Duel.GetAttacker() == c end,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
