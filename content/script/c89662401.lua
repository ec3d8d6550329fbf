-- Cinderkin Hen
local s = GetID()

function s.isKin(m) return m:IsFaceup() and m:IsSetCard(0x204) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isKin, LOCATION_MZONE)}, aux.SummonsItself()))
end
