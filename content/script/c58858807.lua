-- Owlet of the Tithe Barn
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, condition = function() return c:GetOverlayCount() > 0 end})
end
