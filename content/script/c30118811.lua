-- Potboy Keeping Score
local s, id = GetID()

function s.isLink(m) return m:IsType(TYPE_LINK) and m:IsRace(RACE_CYBERSE) end
function s.filter(m) return m:IsMonster() and m:IsRace(RACE_CYBERSE) and m:IsAttribute(ATTRIBUTE_DARK) and not m:IsTuner() end

function s.operation(_, p)
  if #aux.Search(p, s.filter) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isLink, LOCATION_MZONE)}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 1, count = 1, key = 2, operation = s.operation,
  }, aux.Searches(s.filter)))
end
