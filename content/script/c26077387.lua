-- Aerolance Pilot
local s = GetID()

function s.isMachine(m) return m:IsSetCard(0x115) and m:IsType(TYPE_LINK) end
function s.isReady(m, e, p) return s.isMachine(m) and Duel.CanTakeZone(m, p, e:GetHandler()) end

function s.takeOff(e, p)
  Duel.SpecialSummon(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isReady, LOCATION_EXTRA, 0, 1, 1, nil, e, p), p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, cost = aux.TributeSelf, possible = aux.Exists(s.isReady, LOCATION_EXTRA), operation = s.takeOff,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2,
    filter = function(m, _, p) return s.isMachine(m) and m:IsPreviousControler(p) end,
  }, aux.SummonsItself()))
end
