-- Five o'Clock Guard with a Blunderbuss
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_MAY_SKIP_TRIBUTES, range = LOCATION_HAND, ask = ASK_YES_NO, desc = TEXT_WITHOUT_TRIBUTES})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_BASE_ATTACK, value = 1200, condition = function() return c:IsNormalSummoned() end})
end
