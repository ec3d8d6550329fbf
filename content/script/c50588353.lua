-- Piano Tuner's Van
local s = GetID()

function s.isSmallTuner(m) return m:IsTuner() and m:IsLevelBelow(4) end

function s.isSynchroTuner(m, e, p)
  return m:IsTuner() and m:IsType(TYPE_SYNCHRO) and Duel.CanTakeZone(m, p, e:GetHandler())
end

function s.operation(e, p)
  Duel.SpecialSummon(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isSynchroTuner, LOCATION_EXTRA, 0, 1, 1, nil, e, p), p, POS_FACEUP, REASON_SYNCHRO)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(g) return g:Any(Card.IsTuner) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1,
  }, aux.Summons(s.isSmallTuner, LOCATION_HAND | LOCATION_DECK, POS_FACEUP_DEFENSE)))
  c:RegisterEffect(Effect.Quick{
    desc = 1, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON, cost = aux.BanishSelf,
    possible = aux.Exists(s.isSynchroTuner, LOCATION_EXTRA),
    condition = function(_, p) return Duel.GetTurnPlayer() ~= p and Duel.GetPhase() >= PHASE_MAIN1 and Duel.GetPhase() <= PHASE_MAIN2 end,
    operation = s.operation,
  })
end
