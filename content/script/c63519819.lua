-- Stare from the Old Workings
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsLevel(1) and m:IsAttribute(ATTRIBUTE_DARK) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m ~= c end})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, category = CATEGORY_TO_GRAVE, target = aux.Target(nil, 0, LOCATION_MZONE, 1, 1, SELECT_TO_GRAVE),
    operation = function(e) Duel.SendToGrave(e:GetTargets()) end,
  })
end
