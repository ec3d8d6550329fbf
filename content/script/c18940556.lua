-- Hay-Knife Widow
local s = GetID()

function s.canMow(e, p) return aux.Exists(Card.IsMonster, LOCATION_HAND | LOCATION_MZONE)(e, p) and Duel.Has(Card.IsCanTurnSet, p, 0, LOCATION_MZONE) end

function s.mow(e, p)
  if Duel.Destroy(Duel.Select(SELECT_DESTROY, p, Card.IsMonster, LOCATION_HAND | LOCATION_MZONE, 0, 1, 1, e:GetHandler())) == 0 then return end
  Duel.ChangePosition(Duel.Find(Card.IsCanTurnSet, p, 0, LOCATION_MZONE), POS_FACEDOWN_DEFENSE)
end

function s.attacksDefender(e) return Duel.GetAttacker() == e:GetHandler() and aux.IsFighting(e) and Duel.GetAttackTarget():IsDefensePos() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = aux.BanishCost(Card.IsMonster, LOCATION_GRAVE, 2)})
  c:RegisterEffect(Effect.Quick{count = 1, category = CATEGORY_DESTROY, condition = aux.InMainPhase, possible = s.canMow, operation = s.mow})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, desc = 1, category = CATEGORY_TO_GRAVE, condition = s.attacksDefender,
    operation = function() Duel.SendToGrave(aux.FoeOf(c)) end,
  })
end
