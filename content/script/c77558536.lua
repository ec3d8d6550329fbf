-- Radiantor Trailblazer
local s = GetID()

function s.operation(e, p)
  if #aux.Mill(p, 2) > 0 and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 200, {RESET_PHASE + PHASE_END, 2}) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, possible = aux.Exists(nil, LOCATION_DECK, 0, 2),
    operation = s.operation,
  })
end
