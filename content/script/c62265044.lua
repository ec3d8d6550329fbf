-- The Gorge Where They Nest
local s = GetID()

function s.isRecruit(m) return m:IsSetCard(0x256) and m:IsLevelBelow(4) end
function s.isDragon(m) return m:IsRace(RACE_DRAGON) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 0})
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, cost = aux.DiscardCost()}, aux.Searches(s.isRecruit)))
  c:RegisterEffect(Effect.Ignition({desc = 2, count = 1, cost = aux.DiscardCost()}, aux.SendsFromDeck(s.isDragon)))
end
