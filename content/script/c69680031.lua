-- Creedmark Verger with the Long Staff
local s, id = GetID()

function s.isParishioner(m) return m:IsFaceup() and m:IsSetCard(0x145) end

function s.enter(e, p)
  if not aux.SummonSelf()(e, p) or not Duel.Has(s.isParishioner, p, LOCATION_MZONE, 0, 1, e:GetHandler()) then return end
  if Duel.Has(aux.AND(aux.CanBeNegated, aux.CanBeReached), p, 0, LOCATION_MZONE) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    aux.Change(Duel.Select(SELECT_NEGATE, p, aux.CanBeNegated, 0, LOCATION_MZONE):First(), EFFECT_NEGATED)
  end
end

function s.lead(_, p)
  for m in Duel.Find(s.isParishioner, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 500, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, count = 1, key = 1, times = TIMING_MAIN_PHASE_ENDS | TIMING_SPECIAL_SUMMONED, operation = s.enter,
    condition = aux.AND(aux.InMainPhase, aux.ExtraMonsterIsOnField),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, any = true, canMiss = true, desc = 1, count = 1, key = 2, operation = s.lead,
    condition = function(_, p) return Duel.GetTurnPlayer() == p and Duel.GetAttacker() ~= nil and s.isParishioner(Duel.GetAttacker()) end,
  })
end
