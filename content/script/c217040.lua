-- The Great-Aunt Nobody Buried
local s = GetID()

function s.initial_effect(c)
  aux.AddSpirit(c)
  for _, event in ipairs {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED} do
    c:RegisterEffect(Effect.Trigger{
      event = event, must = true, category = CATEGORY_DESTROY,
      operation = function(_, p) Duel.Destroy(Duel.Select(SELECT_DESTROY, p, Card.IsFaceup, 0, LOCATION_MZONE)) end,
    })
  end
end
