-- Frostjaw, Dragon of the Shut Book
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  aux.AddJawBite(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, any = true, desc = 1, condition = function(_, p) return Duel.GetTurnPlayer() ~= p end,
    cost = aux.DetachCost(1), operation = function() Duel.NegateAttack() end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 2, condition = aux.CameFromField,
  }, aux.SummonsFromDecks(function(m) return m:IsCode(58074177) end)))
end
