-- Tidebell Vesper
local s = GetID()

function s.initial_effect(c)
  local rung = 0

  c:EnableReviveLimit()
  -- Counted at once, since the tributes may move on, and she may leave, before the effect resolves.
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true,
    operation = function() rung = #c:GetMaterial():Filter(function(m) return m:IsSetCard(0x1D3) and m:IsPreviousLocation(LOCATION_MZONE) end) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_TO_HAND,
    condition = function(e) return e:GetHandler():IsSummonType(REASON_RITUAL) and rung > 0 end, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD, 1, rung)) end,
  })
end
