-- Beacon on the Long Ridge
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_DAMAGE, operation = function(_, p) Duel.Damage(1 - p, 800) end})
end
