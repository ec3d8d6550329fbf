-- Mirrorite Dresser
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent, targetRange = {LOCATION_MZONE, 0},
    filter = function(m) return m:IsFaceup() and m:IsType(TYPE_RITUAL) end,
  })
end
