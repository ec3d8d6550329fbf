-- Falcryne Last Post
local s = GetID()

function s.isFalcryne(m) return m:IsSetCard(0x19D) and m:IsMonster() end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroSetCard(0x19D) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, condition = aux.WasSummonedBy(REASON_SYNCHRO),
    target = aux.Target(aux.CanSummon(s.isFalcryne), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p, POS_FACEUP_DEFENSE) end,
  })
  c:RegisterEffect(Effect.Quick{
    desc = 1, event = EVENT_CHAINING, range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE,
    condition = aux.AnswersOpponent(aux.IsMonsterEffect),
    cost = aux.BanishCost(s.isFalcryne, LOCATION_GRAVE), operation = function() Duel.NegateEffect() end,
  })
end
