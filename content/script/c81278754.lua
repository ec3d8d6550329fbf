-- Bogleap under the Bucket
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, must = true, category = CATEGORY_TO_HAND,
    operation = function(_, p)
      local most = #Duel.Find(function(m) return m:IsFaceup() and m:IsSetCard(0x1DE) end, p, LOCATION_MZONE)
      Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_MZONE, 1, math.max(1, most)))
    end,
  })
end
