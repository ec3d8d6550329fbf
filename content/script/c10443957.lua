-- Five o'Clock Coach, Running Late
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 6, 2)
  aux.AddXyzOverlay(c, function(m) return m:IsXyzCode(58069384) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1,
    target = aux.Target(function(m) return m:IsPosition(POS_FACEUP_ATTACK) and not m:IsToken() end, 0, LOCATION_MZONE, 1, 1, SELECT_OPERATE),
    operation = function(e) Duel.Attach(c, e:GetTargets()) end,
  })
  c:RegisterEffect(Effect.Quick{
    desc = 1, event = EVENT_CHAINING, range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE, cost = aux.DetachCost(1),
    possible = aux.AnswersAnEffect, operation = function() Duel.NegateEffect() end,
  })
end
