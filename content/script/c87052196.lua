-- Morvast Noon Haze
local s, id = GetID()

function s.isKin(m) return m:IsSetCard(0x12C) and not m:IsCode(id) end

function s.operation(_, p)
  aux.SummonFrom(p, s.isKin, LOCATION_DECK)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, aux.NOT(aux.IsWyrm))
end

function s.initial_effect(c)
  local call = aux.Summons(s.isKin, LOCATION_DECK)
  call.operation = s.operation
  aux.AddMorvast(c, call)
end
