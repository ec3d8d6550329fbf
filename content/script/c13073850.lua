-- Starwright Crane-Driver
local s = GetID()

function s.isStarwright(m) return m:IsSetCard(0x1D6) and m:IsMonster() end

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_TO_HAND, possible = aux.Exists(s.isStarwright, LOCATION_HAND),
    cost = {
      can = aux.Exists(function(m) return m:IsFaceup() and s.isStarwright(m) and m:IsAbleToHand() end, LOCATION_MZONE),
      act = function(e, p)
        local lifted = Duel.Select(SELECT_RETURN_TO_HAND, p, function(m) return m:IsFaceup() and s.isStarwright(m) and m:IsAbleToHand() end, LOCATION_MZONE, 0)
        e:SetLabel(lifted:First():GetCode())
        Duel.SendToHand(lifted)
      end,
    },
    operation = function(e, p)
      local lifted = e:GetLabel()
      aux.SummonFrom(p, function(m) return s.isStarwright(m) and not m:IsCode(lifted) end, LOCATION_HAND)
    end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_SET_TRIBUTES, range = LOCATION_HAND, value = 0, filter = function(self) return Duel.CountCards(self:GetControler(), LOCATION_PZONE) == 2 end,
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
