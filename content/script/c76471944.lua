-- Ironronin Night Range
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, range = LOCATION_MZONE, targetRange = {LOCATION_MZONE, 0}, value = 500,
    filter = function(m) return m ~= c end, condition = function() return c:IsDefensePos() end,
  })
  c:RegisterEffect(Effect.Quick({count = 1}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
