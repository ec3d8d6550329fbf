-- Windbreak of Old Doors
local s = GetID()

function s.isXyz(m) return m:IsFaceup() and m:IsType(TYPE_XYZ) end
function s.isTheirSpell(source, e, user) return source:IsSpell() and aux.FromOpponent(source, e, user) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = s.isXyz})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, targetRange = {LOCATION_MZONE, 0}, filter = s.isXyz, from = s.isTheirSpell})
end
