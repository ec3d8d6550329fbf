-- Crossroads Bonfire
local s = GetID()

function s.initial_effect(c)
  local price = aux.Both(aux.OncePerTurn(c), aux.PayLife(1000))
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition{
    desc = 0, cost = price,
    condition = function(_, p) return Duel.GetLP(p) - 1000 < Duel.GetLP(1 - p) end, -- lower once that is paid
    operation = function(_, p) Duel.Recover(p, 2000) end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, category = CATEGORY_DAMAGE, cost = price,
    operation = function(_, p) Duel.Damage(1 - p, 1000) end,
  })
end
