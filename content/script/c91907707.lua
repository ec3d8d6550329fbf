-- Starwright Plumb-Line
local s = GetID()

function s.isStarwright(m) return m:IsSetCard(0x1D6) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 100, range = LOCATION_PZONE, targetRange = {LOCATION_MZONE, 0}, filter = s.isStarwright,
  })
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_USED_AS_MATERIAL, desc = 1, count = 1, key = 2,
    condition = function() return c:IsReason(REASON_SYNCHRO) and s.isStarwright(c:GetReasonCard()) end,
    possible = aux.HasFreeScale, operation = function(e) if e:IsRelated(c) then Duel.PlaceScale(c) end end,
  })
end
