-- Five o'Clock Latecomer
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    condition = aux.Exists(function(m) return m:IsFaceup() and m:IsLevel(5) end, LOCATION_MZONE), possible = function() return not c:IsLevel(5) end,
    operation = function() aux.Change(c, EFFECT_SET_LEVEL, 5) end,
  })
end
