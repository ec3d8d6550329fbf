-- Umbravoke Second Edition
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    cost = aux.TributeCost(function(m) return m:IsRace(RACE_SPELL_CASTER) end),
    operation = function(_, p) aux.Search(p, aux.IsIldreth, LOCATION_DECK | LOCATION_GRAVE, 1, 2) end,
  }, aux.Searches(aux.IsIldreth, LOCATION_DECK | LOCATION_GRAVE)))
end
