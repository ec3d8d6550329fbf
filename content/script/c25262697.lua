-- Tombwarden Who Turns the Sleepers
local s = GetID()

function s.hasSoftSide(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) and (m:IsAttackPos() and m:GetDefense() or m:GetAttack()) < 1500 end

function s.turn(_, p)
  for m in Duel.Find(s.hasSoftSide, p, 0, LOCATION_MZONE):Each() do Duel.ChangePosition(m, m:IsAttackPos() and POS_FACEUP_DEFENSE or POS_FACEUP_ATTACK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, condition = function() return c:IsAttackPos() end, possible = aux.Exists(s.hasSoftSide, 0, LOCATION_MZONE), operation = s.turn,
  })
end
