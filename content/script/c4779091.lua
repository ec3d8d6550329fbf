-- Thornvow Widow
local s = GetID()

function s.initial_effect(c)
  c:EnableUnsummonable()
  aux.AddThorns(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, must = true, category = CATEGORY_DESTROY,
    condition = aux.AND(aux.OwnPhase(PHASE_END), aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE)),
    operation = function(_, p) Duel.Destroy(Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(Card.GetAttack)) end,
  })
end
