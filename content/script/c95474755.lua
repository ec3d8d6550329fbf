-- Cart That Calls on Quarter Day
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.RaidsExtraDeck()))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = function() return 100 * #Duel.Find(Card.IsFacedown, c:GetControler(), 0, LOCATION_REMOVED) end,
  })
end
