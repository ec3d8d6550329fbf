-- Tidebell Vesper
local s = GetID()

function s.isRung(m) return m:IsSetCard(0x1D3) and m:IsPreviousLocation(LOCATION_MZONE) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  local rung = aux.CountMaterials(c, s.isRung)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_TO_HAND,
    condition = function(e) return e:GetHandler():IsSummonType(REASON_RITUAL) and rung() > 0 end, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD, 1, rung())) end,
  })
end
