-- Korvath's Fiddler
local s = GetID()

local fuse = aux.MaterialSummon{kind = REASON_FUSION}

function s.isKorvath(m) return m:IsFaceupEx() and m:IsCode(68468459) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isKorvath, LOCATION_MZONE | LOCATION_GRAVE),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Quick{
    desc = 1, count = 1, key = 2, category = fuse.category, times = TIMING_MAIN_PHASE_ENDS,
    condition = aux.InMainPhase, possible = fuse.can, operation = fuse.act,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 2, count = 1, key = 3, condition = aux.EndsTurnOfFallenFusion,
  }, aux.RecoversItself()))
end
