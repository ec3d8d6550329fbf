-- Cinderkin Hedgehog
local s = GetID()

function s.isKin(m) return m:IsFaceup() and m:IsSetCard(0x204) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 500) end,
  })
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.Exists(s.isKin, LOCATION_MZONE)}, aux.SummonsItself()))
end
