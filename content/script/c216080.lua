-- Glasswright Bottle Imp
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_DAMAGE,
    filter = function(card, _, p) return card:IsSetCard(0x1DA) and card:IsReason(REASON_EFFECT) and card:IsPreviousLocation(LOCATION_ONFIELD) and card:IsPreviousControler(p) end,
    possible = aux.CanSummonSelf,
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.Damage(1 - p, 300) end end,
  })
end
