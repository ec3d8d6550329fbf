-- Lost Property Cart
local s, id = GetID()

function s.filter(m) return m:IsType(TYPE_LINK) and m:IsRace(RACE_CYBERSE) and m:GetLink() <= 3 and not m:IsCode(id) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Revives(s.filter)))
end
