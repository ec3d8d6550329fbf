-- Vixen of the Far Bank
local s = GetID()

local one = aux.BanishCost(Card.IsMonster, LOCATION_GRAVE)

-- Asks for the two monsters one after the other.
s.toll = {can = aux.BanishCost(Card.IsMonster, LOCATION_GRAVE, 2).can, act = aux.Both(one, one).act}

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_GOES_ELSEWHERE, value = LOCATION_REMOVED, targetRange = {0, LOCATION_ONFIELD}})
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, target = aux.Target(aux.AND(Card.IsFaceup, Card.IsMonster), LOCATION_REMOVED, 0, 1, 1, SELECT_TO_GRAVE),
    operation = function(e) Duel.SendToGrave(e:GetTargets(), REASON_RETURN) end,
  })
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = s.toll}, aux.SummonsItself()))
end
