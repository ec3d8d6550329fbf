-- The Beck Bursts Its Banks
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED}, category = CATEGORY_DESTROY,
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
