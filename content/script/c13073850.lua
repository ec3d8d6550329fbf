-- Starwright Crane-Driver
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, range = LOCATION_PZONE, targetRange = {0, LOCATION_MZONE}, value = -300})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_MAY_SKIP_TRIBUTES, range = LOCATION_HAND, ask = ASK_YES_NO, desc = TEXT_WITHOUT_TRIBUTES,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_PZONE) == 2 end,
  })
  for _, event in ipairs {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED} do
    c:RegisterEffect(Effect.Trigger{
      event = event, canMiss = true, count = 1, key = 1, category = CATEGORY_TO_HAND,
      condition = function() return event == EVENT_NORMAL_SUMMONED or c:IsSummonType(REASON_PENDULUM) end,
      target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
      operation = function(e) Duel.SendToHand(e:GetTargets()) end,
    })
  end
end
