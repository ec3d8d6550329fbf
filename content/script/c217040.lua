-- The Great-Aunt Nobody Buried
local s = GetID()

function s.initial_effect(c)
  aux.AddSpirit(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED}, must = true, category = CATEGORY_DESTROY,
    operation = function(_, p) Duel.Destroy(Duel.Select(SELECT_DESTROY, p, Card.IsFaceup, 0, LOCATION_MZONE)) end,
  })
end
