-- Thornwick Bramblewife
local s = GetID()

local THORN = 0x11D4

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(_, p) for m in Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Each() do m:AddCounter(THORN, 1) end end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {0, LOCATION_MZONE}, value = function(m) return -300 * m:GetCounter(THORN) end})
end
