-- Hot Coals for the Guests
local s = GetID()

function s.theirs(c, _, p) return c:IsSummonPlayer(1 - p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED},
    range = LOCATION_SZONE, must = true, filter = s.theirs, category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 300) end,
  })
end
