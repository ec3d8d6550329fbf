-- Solve for the Unknown
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.isCalcurion(m) return m:IsSetCard(0x1D1) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.TributeCost()}, aux.Summons(s.isCalcurion, PLACES)))
end
