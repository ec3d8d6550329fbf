-- Read Aloud at Dusk
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x19D) end)

function s.haveOwnNames(chosen) return #chosen == 1 or (#chosen == 2 and not aux.HaveSameName(chosen[1], chosen[2])) end

function s.operation(_, p)
  local most = math.min(2, Duel.CountFreeZones(p, LOCATION_MZONE))
  local read = most > 0 and aux.ChooseSet(p, Duel.Find(s.filter, p, LOCATION_GRAVE), most, s.haveOwnNames, SELECT_SPECIAL_SUMMON)
  if not read then return end
  Duel.SpecialSummon(read, p, POS_FACEUP_DEFENSE)
  for bird in read:Each() do aux.AtEndPhase(bird, function(b) Duel.Banish(b) end) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.filter, LOCATION_GRAVE), operation = s.operation,
  })
end
