-- Duskplume Weathercock
local s = GetID()

function s.foe(e)
  local foe = aux.FoeOf(e:GetHandler())
  return foe and aux.HasAttack(foe) and foe or nil
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, any = true, range = LOCATION_MZONE, condition = function(e) return s.foe(e) ~= nil end,
    operation = function(e) if s.foe(e) then aux.Change(s.foe(e), EFFECT_ADD_ATTACK, -600, RESET_LEAVE) end end,
  })
end
