-- Duskplume Weathercock
local s = GetID()

function s.faceupFoe(e)
  local foe = aux.FoeOf(e:GetHandler())
  return foe and foe:IsFaceup() and foe or nil
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, any = true, range = LOCATION_MZONE, condition = function(e) return s.faceupFoe(e) ~= nil end,
    operation = function(e) if s.faceupFoe(e) then aux.Change(s.faceupFoe(e), EFFECT_ADD_ATTACK, -600, RESET_LEAVE) end end,
  })
end
