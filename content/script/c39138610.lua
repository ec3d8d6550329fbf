-- Landlord Calling Time
local s, id = GetID()

function s.isRegular(m) return m:IsMonster() and m:IsRace(RACE_CYBERSE) and m:GetAttack() == 2300 end

function s.revive(_, p)
  local room = math.min(2, Duel.CountFreeZones(p, LOCATION_MZONE))
  if room > 0 then aux.SummonFrom(p, s.isRegular, LOCATION_GRAVE, 1, room) end
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 3, 5)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1, operation = s.revive,
  }, aux.Summons(s.isRegular, LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 1, count = 1, key = 2, category = CATEGORY_NEGATE | CATEGORY_BANISH, condition = aux.AnswersOpponent(),
    cost = aux.TributeCost(), operation = function() aux.NegateAnd(Duel.Banish) end,
  })
end
