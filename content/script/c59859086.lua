-- Hand down the Cushions
local s, id = GetID()

function s.filter(m) return m:IsMonster() and m:IsRace(RACE_CYBERSE) and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Revives(s.filter)))
end
