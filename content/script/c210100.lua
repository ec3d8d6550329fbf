-- Falcryne Foldwing
local s = GetID()

function s.filter(c) return c:IsSetCard(0x19D) and not c:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({desc = 0, range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.filter)))
end
