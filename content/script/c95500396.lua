-- Ironronin Spare Bellows
local s = GetID()

function s.canPay(e, p)
  local bearer = e:GetHandler():GetEquipTarget()
  return bearer ~= nil and bearer:IsControler(p) and bearer:IsReleasable()
end

function s.initial_effect(c)
  aux.AddIronroninSpare(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_SZONE, desc = 1, count = 1, key = 1, cost = {can = s.canPay, act = function() Duel.Release(c:GetEquipTarget()) end},
  }, aux.Summons(aux.IsSmallIronronin, LOCATION_DECK)))
end
