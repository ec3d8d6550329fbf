-- The Ferryman Shakes His Head
local s = GetID()

function s.arrivals(e, p) return e:GetEventCards():Filter(function(m) return m:IsSummonPlayer(1 - p) and m:IsLocation(LOCATION_MZONE) end) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, category = CATEGORY_TO_HAND,
    condition = function(e, p) return #s.arrivals(e, p) > 0 end,
    operation = function(e, p) Duel.SendToHand(s.arrivals(e, p)) end,
  })
end
