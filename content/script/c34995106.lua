-- Scorchveil Wake
local s = GetID()

local fuse = aux.MaterialSummon{kind = REASON_FUSION, own = LOCATION_HAND | LOCATION_MZONE | LOCATION_GRAVE}

function s.wasUnused(e) return aux.EndsTurnOfArrival(e) and e:GetHandler():IsPreviousLocation(LOCATION_HAND | LOCATION_DECK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = fuse.category, possible = fuse.can, operation = fuse.act,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = s.wasUnused,
  }, aux.SetsItself()))
end
