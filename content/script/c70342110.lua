-- Everybody Behind the Cart
local s = GetID()

function s.isStanding(m) return m:IsPosition(POS_FACEUP_ATTACK) and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = aux.Exists(s.isStanding, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.Recover(p, 300 * Duel.ChangePosition(Duel.Find(s.isStanding, p, 0, LOCATION_MZONE), POS_FACEUP_DEFENSE)) end,
  })
end
