-- Sitting Tenant of the Barrow
local s = GetID()

function s.isOpenField(card) return card:IsFaceup() and card:IsType(TYPE_FIELD) end
function s.isAtHome(e) return Duel.Has(s.isOpenField, e:GetHandler():GetControler(), LOCATION_SZONE) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = s.isAtHome, cost = aux.PayLife(1000)})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, condition = aux.NOT(s.isAtHome)})
end
