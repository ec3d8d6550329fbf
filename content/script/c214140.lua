-- Tidebell Vesper
local s = GetID()

function s.rung(c) return #c:GetMaterial():Filter(function(m) return m:IsSetCard(0x1D3) and m:IsPreviousLocation(LOCATION_MZONE) end) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_TO_HAND,
    condition = function(e) return e:GetHandler():IsSummonType(REASON_RITUAL) and s.rung(c) > 0 end, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD, 1, s.rung(c))) end,
  })
end
