-- Mirrorite Understudy
local s = GetID()

function s.isLead(m) return m:IsSetCard(0x244) and m:IsMonster() and m:IsType(TYPE_RITUAL) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_LEVEL, range = LOCATION_HAND | LOCATION_MZONE, value = 10})
  for _, code in ipairs {EFFECT_SET_TRIBUTES, EFFECT_SET_TRIBUTES_TO_SET} do
    c:RegisterEffect(Effect.Continuous{code = code, range = LOCATION_HAND, value = 0})
  end
  c:RegisterEffect(Effect.Trigger({event = EVENT_RELEASED, count = 1, key = 1}, aux.Searches(s.isLead)))
end
