-- Pallidrake Sentinel, One Eye Open
local s = GetID()

function s.isRelief(m, e, p) return m:IsCode(40908371) and Duel.CanTakeZone(m, p, e:GetHandler()) end

function s.relieve(e, p)
  Duel.SpecialSummon(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isRelief, LOCATION_EXTRA, 0, 1, 1, nil, e, p), p, POS_FACEUP_DEFENSE, REASON_SYNCHRO)
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    desc = 0, event = EVENT_CHAINING, count = 1, category = CATEGORY_NEGATE,
    condition = aux.IsMonsterEffect, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Quick{
    desc = 1, category = CATEGORY_SPECIAL_SUMMON, cost = aux.TributeSelf, possible = aux.Exists(s.isRelief, LOCATION_EXTRA), operation = s.relieve,
  })
end
