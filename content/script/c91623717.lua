-- Pass It down the Line
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_DAMAGE, operation = function(e, p) Duel.Damage(1 - p, 400 * e:GetLink()) end})
end
