-- Bogleap under the Bucket
local s = GetID()

function s.operation(_, p)
  local most = #Duel.Find(function(m) return m:IsFaceup() and m:IsSetCard(0x1DE) end, p, LOCATION_MZONE)
  Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_MZONE, 1, math.max(1, most)))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, category = CATEGORY_TO_HAND, possible = aux.Exists(nil, 0, LOCATION_MZONE), operation = s.operation,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1,
    possible = function() return c:IsCanTurnSet() end,
    operation = function(e) if e:IsRelated(c) then Duel.ChangePosition(c, POS_FACEDOWN_DEFENSE) end end,
  })
end
