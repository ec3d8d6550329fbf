-- Well of Forgetting
local s = GetID()

function s.initial_effect(c) c:RegisterEffect(Effect.Activation({count = 1, key = 1, cost = aux.BanishTopCost(10)}, aux.Draws(2))) end
