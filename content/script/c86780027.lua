-- Marching Song of the Ditch
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, value = 800,
    filter = function(m) return m:IsLevelBelow(2) and Duel.Has(Card.IsMonster, c:GetControler(), LOCATION_GRAVE) end,
  })
end
