-- Glasswright Looking-Glass
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, targetRange = {LOCATION_MZONE, LOCATION_MZONE},
    filter = function(m) return m == c or m == aux.FoeOf(c) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, count = 1, key = 1, draws = 1, category = CATEGORY_DRAW, condition = function() return c:IsReason(REASON_EFFECT) end,
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
