-- Tombwarden Who Turns the Sleepers
local s = GetID()

function s.hasSoftSide(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) and (m:IsAttackPos() and m:GetDefense() or m:GetAttack()) < 1500 end

function s.turn(_, p) Duel.ChangePosition(Duel.Find(s.hasSoftSide, p, 0, LOCATION_MZONE)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, condition = function() return c:IsAttackPos() end, possible = aux.Exists(s.hasSoftSide, 0, LOCATION_MZONE), operation = s.turn,
  })
end
