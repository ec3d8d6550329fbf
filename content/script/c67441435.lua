-- Onion That Came Up Again
local s = GetID()

local isUsed = {}

function s.canPay(_, p) return not isUsed[p] and Duel.CountCards(p, LOCATION_DECK) > 0 end

function s.pay(_, p)
  isUsed[p] = true
  aux.Mill(p, 1)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, cost = {can = s.canPay, act = s.pay}}, aux.SummonsItself()))
end
