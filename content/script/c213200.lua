-- Scaffold over the Tor
local s = GetID()

local STAR = 0x11D6

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  local function isCalled(m) return m:IsSummonType(REASON_PENDULUM) and m:IsType(TYPE_PENDULUM) end
  c:RegisterEffect(aux.EachTime(EVENT_SPECIAL_SUMMONED, isCalled, function(count) c:AddCounter(STAR, count) end))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m:IsSetCard(0x1D6) end,
    value = function() return 100 * c:GetCounter(STAR) end,
  })
  c:RegisterEffect(Effect.Ignition{
    count = 1, draws = 1, category = CATEGORY_DRAW,
    cost = {can = function() return c:GetCounter(STAR) >= 3 end, act = function() c:RemoveCounter(STAR, 3) end},
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
