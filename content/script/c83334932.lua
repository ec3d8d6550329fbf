-- Ironronin Egg Timer
local s, id = GetID()

function s.isMachine(m) return m:IsFaceup() and m:IsRace(RACE_MACHINE) and m:GetLevel() > 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(aux.OtherIronronin(id))))
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, target = aux.Target(s.isMachine, LOCATION_MZONE, 0),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_LEVEL, 2, RESET_LEAVE) end,
  })
end
