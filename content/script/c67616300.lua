-- Crossroads Bonfire
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, key = 1, cost = aux.PayLife(1000),
    condition = function(_, p) return Duel.GetLP(p) < Duel.GetLP(1 - p) end,
    operation = function(_, p) Duel.Recover(p, 2000) end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 1, category = CATEGORY_DAMAGE, cost = aux.PayLife(1000),
    operation = function(_, p) Duel.Damage(1 - p, 1000) end,
  })
end
