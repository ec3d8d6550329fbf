-- Weepwater Dripping Eaves
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, any = true, count = 1, key = 1, condition = aux.ControlsWeepwater,
  }, aux.Mills(3)))
  aux.AddWeepwaterTrigger(c, {}, aux.Searches(aux.AND(Card.IsTrap, aux.IsWeepwater)))
end
