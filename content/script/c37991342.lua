-- Starwright Rivet-Cutter
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, range = LOCATION_PZONE, targetRange = {LOCATION_MZONE, 0},
    filter = function(m) return m:IsFaceup() and m:IsSetCard(0x1D6) end,
  })
  for _, event in ipairs {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED} do
    c:RegisterEffect(Effect.Trigger{
      event = event, canMiss = true, count = 1, key = 1, category = CATEGORY_DESTROY,
      condition = function() return event == EVENT_NORMAL_SUMMONED or c:IsSummonType(REASON_PENDULUM) end,
      target = aux.Target(nil, 0, LOCATION_SPELLTRAP, 1, 1, SELECT_DESTROY),
      operation = function(e) Duel.Destroy(e:GetTargets()) end,
    })
  end
end
