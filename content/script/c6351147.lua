-- Second-Hand Snare
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{count = 1, countsNegated = true, key = 1, target = aux.CopyTarget(aux.IsNormalTrap, 0, LOCATION_GRAVE), operation = aux.RunCopy})
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, cost = aux.BanishSelf,
    target = aux.CopyTarget(aux.IsNormalTrap, LOCATION_GRAVE, 0), operation = aux.RunCopy,
  })
end
