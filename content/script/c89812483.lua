-- Thistle in the Buttonhole
local s, id = GetID()

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = 300})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, targetRange = EQUIPPED, from = function(source) return not source:IsCode(id) end})
end
