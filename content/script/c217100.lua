-- Hive on the Shoulder
local s = GetID()

function s.stings(e, p)
  local bearer = e:GetHandler():GetEquipTarget()
  return bearer ~= nil and e:GetEventPlayer() ~= p and (Duel.GetAttacker() == bearer or Duel.GetAttackTarget() == bearer)
end

function s.initial_effect(c)
  aux.AddUnion(c, aux.TRUE)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BATTLE_DAMAGE, range = LOCATION_SZONE, must = true, category = CATEGORY_DAMAGE, condition = s.stings,
    operation = function(_, p) Duel.Damage(1 - p, 400) end,
  })
end
