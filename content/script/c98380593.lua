-- Evening the Scales
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE,
    condition = function(_, p) return Duel.GetLP(p) < Duel.GetLP(1 - p) end,
    operation = function(_, p)
      Duel.Damage(1 - p, 1000)
      Duel.Recover(p, 1000)
    end,
  })
end
