-- Bellows Cinderling
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_BY_BATTLE, must = true, category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 500) end,
  })
end
