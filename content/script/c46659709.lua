-- Auctioneer of Small Hours
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    category = CATEGORY_DESTROY,
    cost = aux.DiscardCost(),
    target = aux.Target(function(m) return m:IsFaceup() and m:GetAttack() < c:GetAttack() end, 0, LOCATION_MZONE, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
