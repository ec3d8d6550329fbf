-- Umbravoke Second Edition
local s = GetID()

function s.isCopy(m) return aux.IsIldreth(m) and not m:IsType(TYPES_EXTRA_DECK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    cost = aux.TributeCost(function(m) return m:IsRace(RACE_SPELL_CASTER) end),
    operation = function(_, p) aux.Search(p, s.isCopy, LOCATION_DECK | LOCATION_GRAVE, 1, 2) end,
  }, aux.Searches(s.isCopy, LOCATION_DECK | LOCATION_GRAVE)))
end
