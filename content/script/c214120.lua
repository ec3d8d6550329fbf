-- Tidebell Angelus
local s = GetID()

function s.filter(m) return m:IsSetCard(0x1D3) and m:IsMonster() end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, condition = aux.WasSummonedBy(REASON_RITUAL),
  }, aux.Searches(s.filter)))
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, category = CATEGORY_TO_HAND,
    condition = function(e) return e:GetEventValue() == PHASE_END end,
    operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
