-- Chalkfolk Sun with a Face
local s = GetID()

function s.initial_effect(c)
  aux.AddChalkfolk(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BATTLE_DAMAGE, range = LOCATION_MZONE, must = true, category = CATEGORY_DAMAGE,
    condition = function(e, p) return aux.HasHurt(e, p) and Duel.GetAttacker() == c and Duel.GetAttackTarget() == nil end,
    operation = function(_, p) Duel.Damage(1 - p, 300) end,
  })
end
