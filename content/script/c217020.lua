-- Guest Who Brings the Draught
local s = GetID()

function s.initial_effect(c)
  aux.AddSpirit(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BATTLE_DAMAGE, range = LOCATION_MZONE, must = true, condition = aux.HasHurt,
    operation = function(_, p) Duel.Discard(Duel.Select(SELECT_DISCARD, 1 - p, nil, LOCATION_HAND, 0)) end,
  })
end
