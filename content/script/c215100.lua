-- Borrowed Coat
local s = GetID()

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, targetRange = EQUIPPED})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsPreviousLocation(LOCATION_ONFIELD) end,
    operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
