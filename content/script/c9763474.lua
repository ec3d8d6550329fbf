-- Bettor by the Fender
local s, id = GetID()

function s.isStake(m) return m:IsMonster() and m:IsAttackBelow(2000) and m:IsAbleToRemove() end

function s.pay(e, p)
  local stake = Duel.Select(SELECT_BANISH, p, s.isStake, LOCATION_GRAVE, 0):First()
  e:SetLabel(stake:GetAttack())
  Duel.Banish(stake)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, cost = {can = aux.Exists(s.isStake, LOCATION_GRAVE), act = s.pay}, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, e:GetLabel()) end,
  })
end
