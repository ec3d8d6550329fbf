-- Schoolhouse Wall
local s = GetID()

function s.isDrawn(m) return m:IsSetCard(0x1DC) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.PayLife(500)}, aux.Searches(s.isDrawn)))
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_LEFT_FIELD, must = true, category = CATEGORY_DESTROY, condition = function() return c:IsPreviousPosition(POS_FACEUP) end,
    operation = function(_, p) Duel.Destroy(Duel.Find(function(m) return m:IsFaceup() and s.isDrawn(m) end, p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
