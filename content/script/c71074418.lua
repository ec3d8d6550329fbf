-- Hexwork Inspector of Charms
local s = GetID()

function s.isInspected(card) return card:IsOnField() or card:IsSetCard(0x128) and card:IsSpell() end

function s.initial_effect(c)
  local visit = {
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    possible = aux.AND(aux.CanSummonSelf, aux.Exists(aux.IsFaceupHexwork, LOCATION_MZONE)),
    target = aux.Target(s.isInspected, LOCATION_GRAVE, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.SendToHand(e:GetTargets()) end end,
  }
  c:RegisterEffect(Effect.Ignition({}, visit))
  c:RegisterEffect(Effect.Trigger({event = EVENT_ATTACK_DECLARED, any = true, desc = 1, condition = function(_, p) return Duel.GetTurnPlayer() ~= p end}, visit))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 2}, aux.Draws(1)))
end
