-- Thornwick Nightwarden
local s, id = GetID()

local THORN = 0x11D4

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m:GetCounter(THORN) > 0 and not m:IsSetCard(0x1D4) end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1,
    operation = function(_, p)
      for m in Duel.Select(aux.Stringid(id, 0), p, Card.IsFaceup, LOCATION_MZONE, LOCATION_MZONE):Each() do m:AddCounter(THORN, 1) end
    end,
  })
end
