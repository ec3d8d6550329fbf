-- Moorwatch Lantern-Bearer
local s = GetID()

-- The player's own fighting monster, and the other one.
function s.fighters(p)
  local own, foe = Duel.GetAttacker(), Duel.GetAttackTarget()
  if own and own:IsControler(1 - p) then own, foe = foe, own end
  return own, foe
end

function s.isNeeded(_, p)
  local own, foe = s.fighters(p)
  return own ~= nil and foe ~= nil and own:IsFaceup() and own:IsAttribute(ATTRIBUTE_LIGHT)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_DAMAGE_CALCULATING, range = LOCATION_HAND, damageStep = true, condition = s.isNeeded, cost = aux.SendSelf,
    operation = function(_, p)
      local own, foe = s.fighters(p)
      aux.Change(own, EFFECT_ADD_ATTACK, foe:GetAttack(), RESET_BATTLE)
    end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, range = LOCATION_MZONE, count = 1, category = CATEGORY_TO_HAND, operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
