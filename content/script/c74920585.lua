-- Weepwater Wet Blanket
local s = GetID()

function s.smother(e, p)
  if aux.Change(e:GetTargets(), EFFECT_NEGATED) > 0 then Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_MZONE, 0)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, condition = aux.ControlsWeepwater, operation = s.smother}, aux.Negates(nil, 0, LOCATION_MZONE)))
  aux.AddWeepwaterTrigger(c, {}, aux.Searches(aux.IsWeepwaterMonster))
end
