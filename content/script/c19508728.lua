-- A Longer Stick
local s = GetID()

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_SZONE,
    condition = function() return c:GetEquipTarget() ~= nil and aux.FoeOf(c:GetEquipTarget()) ~= nil end,
    operation = function()
      local bearer = c:GetEquipTarget()
      local foe = aux.FoeOf(bearer)
      if foe then aux.Change(bearer, EFFECT_SET_ATTACK, function() return foe:GetAttack() + 100 end, RESET_BATTLE) end
    end,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, category = CATEGORY_ITSELF, cost = aux.PayLife(1000), possible = aux.AND(aux.HasSpellZone, aux.Exists(Card.IsFaceup, LOCATION_MZONE)),
    operation = function(e, p)
      local bearer = Duel.Select(SELECT_EQUIP, p, Card.IsFaceup, LOCATION_MZONE, 0):First()
      if bearer and e:IsRelated(c) then Duel.Equip(c, bearer) end
    end,
  })
end
