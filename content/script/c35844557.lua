-- Embercrest Tinder Girl
local s = GetID()

function s.isMate(m) return aux.IsEmbercrestMonster(m) and m:IsAttribute(ATTRIBUTE_LIGHT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(aux.AND(Card.IsFaceupEx, aux.IsEmbercrestMonster), LOCATION_MZONE | LOCATION_GRAVE),
  })
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 2}, aux.Searches(s.isMate)))
end
