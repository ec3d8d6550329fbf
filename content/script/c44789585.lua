-- Cinderling under the Floor
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, must = true, category = CATEGORY_TO_HAND | CATEGORY_DAMAGE,
    operation = function(_, p)
      if Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_MZONE)) > 0 then Duel.Damage(1 - p, 300) end
    end,
  })
end
