-- Ram at the Sheep Gate
local s = GetID()

function s.isAtGate(m, e) return m:IsPointedAtBy(e:GetHandler()) end
function s.isFusionAtGate(m, e) return m:IsFaceup() and m:IsType(TYPE_FUSION) and s.isAtGate(m, e) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return not aux.HaveSameName(chosen[1], chosen[2]) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, filter = s.isAtGate, count = 1, key = 1, condition = aux.Exists(s.isFusionAtGate, LOCATION_MZONE, LOCATION_MZONE),
  }, aux.Revives(function(m) return m:IsLevelBelow(4) and m:IsSummonableCard() end)))
end
