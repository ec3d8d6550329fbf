-- Hollow Vigil Night Clerk
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsPreviousLocation(LOCATION_DECK) end, possible = aux.CanSummonSelf,
    operation = function(e, p)
      if aux.SummonSelf(POS_FACEUP_DEFENSE)(e, p) then aux.Change(c, EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
    end,
  })
end
