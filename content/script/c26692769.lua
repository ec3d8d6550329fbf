-- Pallbearer Who Sets the Pace
local s = GetID()

function s.isBearer(m) return m:IsMonster() and m:IsSetCard(0x241) end
function s.isHearse(m, _, p) return m:IsControler(p) and m:IsType(TYPE_XYZ) and m:IsAttribute(ATTRIBUTE_DARK) end

function s.stepOff(_, p)
  if aux.SendFromDeck(p, s.isBearer) then aux.SetFrom(p, aux.IsPallbearerGear, LOCATION_DECK) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, filter = s.isHearse, count = 1, key = 1,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2, operation = s.stepOff}, aux.SendsFromDeck(s.isBearer)))
end
