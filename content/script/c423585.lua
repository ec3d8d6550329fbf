-- Armsheart Recruiting Sergeant
local s = GetID()

function s.filter(m) return m:IsLevel(4) and m:IsRace(RACE_WARRIOR) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.DiscardCost(Card.IsSpell)}, aux.Summons(s.filter, LOCATION_DECK)))
end
