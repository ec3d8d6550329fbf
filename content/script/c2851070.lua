-- Cinderling Herald
local s = GetID()

function s.condition(e, p) return aux.OwnPhase(PHASE_STANDBY)(e, p) and e:GetHandler():IsAttackPos() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, count = 1, category = CATEGORY_DAMAGE,
    condition = s.condition,
    operation = function(_, p) Duel.Damage(1 - p, 500) end,
  })
end
