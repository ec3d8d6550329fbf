-- Mazegild Maid, Who Knows the Way
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.Searches(function(card) return aux.IsMazegild(card) and not card:IsCode(id) end)))
  aux.AddMazegildStaff(c, 1)
end
