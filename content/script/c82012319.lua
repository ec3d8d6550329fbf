-- Rag-and-Bolt Terrier
local s = GetID()

function s.filter(m) return m:IsLevelBelow(3) and m:IsAttribute(ATTRIBUTE_EARTH) and m:IsRace(RACE_MACHINE) end

function s.fetch(e, p)
  local found = e:GetTargets():First()
  if not found then return end
  local choice = aux.SelectEffect(p, {found:IsCanBeSpecialSummoned(), TEXT_SPECIAL_SUMMON}, {true, TEXT_ADD_TO_HAND})
  if choice == 1 then Duel.SpecialSummon(found, p) else Duel.SendToHand(found) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.Target(s.filter, LOCATION_GRAVE, 0), operation = s.fetch,
  })
end
