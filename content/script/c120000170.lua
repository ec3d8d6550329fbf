-- Small Galaxy in a Jar
local s = GetID()

local mill = aux.MillCost(1)

function s.pay(e, p)
  e:SetLabel(Duel.GetTopCards(p, 1):Any(Card.IsMonster) and 1 or 0)
  mill.act(e, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = {can = mill.can, act = s.pay},
    operation = function(e) if e:GetLabel() == 1 and e:IsRelated(c) then aux.Change(c, EFFECT_ADD_ATTACK, 300) end end,
  })
end
