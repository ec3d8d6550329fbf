-- Gargoyle on the Ridge
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 700, condition = function() return c:GetSequence() >= 5 end})
end
