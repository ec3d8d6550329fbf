-- Ironronin Spare Bellows
local s = GetID()

s.price = {
  can = function(e, p)
    local bearer = e:GetHandler():GetEquipTarget()
    return bearer ~= nil and bearer:IsControler(p) and bearer:IsReleasable()
  end,
  leaves = function(e, p, rest) return Duel.Suppose(e:GetHandler():GetEquipTarget(), LOCATION_GRAVE, rest, e, p) end,
  act = function(e) Duel.Release(e:GetHandler():GetEquipTarget()) end,
}

function s.initial_effect(c)
  aux.AddIronroninSpare(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_SZONE, desc = 1, count = 1, key = 1, cost = s.price,
  }, aux.Summons(aux.IsSmallIronronin, LOCATION_DECK)))
end
