-- Korvath in Ashes
local s = GetID()

function s.isKin(m) return m:IsMonster() and (m:IsSetCard(0x145) or m:IsCode(68468459)) end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsAttackAbove(2500) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, condition = aux.WasSummonedBy(REASON_FUSION), value = function() return 100 * c:GetMaterial():Sum(Card.GetOriginalLevel) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, count = 1, key = 1, condition = aux.EndsTurnOfArrival,
  }, aux.SearchesOrSummons(s.isKin)))
end
