-- Pallidrake Avalanche
local s = GetID()

function s.isBase(m) return m:IsXyzCode(18963306, 31801517) or m:IsType(TYPE_XYZ) and m:IsDisabled() end
function s.isExposed(card) return card:IsLocation(LOCATION_MZONE) or card:IsFaceup() end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 3)
  aux.AddXyzOverlay(c, s.isBase)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Destroys(s.isExposed, 0, LOCATION_ONFIELD)))
end
