-- Good Boots
local s = GetID()

function s.isNormal(m) return m:IsType(TYPE_NORMAL) end

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = function(m) return s.isNormal(m) and 800 or 500 end})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_UNAFFECTED, targetRange = EQUIPPED, filter = s.isNormal, from = Card.IsTrap})
end
