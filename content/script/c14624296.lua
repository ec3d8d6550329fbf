-- Ironronin Spare Fireguard
local s = GetID()

function s.initial_effect(c)
  aux.AddIronroninSpare(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_DEFENSE, targetRange = EQUIPPED, value = 1000})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, targetRange = EQUIPPED, from = aux.FromOpponent})
end
