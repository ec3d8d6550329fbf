-- Edgeaura Tollmaster
local s = GetID()

function s.isTaxed(card) return card:IsLocation(LOCATION_SPELLTRAP) and card:IsAbleToRemove() end

function s.seize(e, p)
  if Duel.Banish(aux.GetUsedCard(e)) > 0 then Duel.Damage(1 - p, 1200) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsRace(RACE_WYRM) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, count = 1, key = 1,
    filter = function(m, _, p) return m ~= c and m:IsSummonPlayer(p) and aux.IsWyrm(m) and m:IsSummonType(REASON_SYNCHRO) end,
  }, aux.Draws(1)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, desc = 1, count = 1, key = 2, category = CATEGORY_DAMAGE,
    filter = function(m, _, p) return m:IsSummonPlayer(1 - p) end, operation = function(_, p) Duel.Damage(1 - p, 600) end,
  })
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 2, count = 1, key = 3, category = CATEGORY_BANISH | CATEGORY_DAMAGE, condition = aux.AnswersOpponent(s.isTaxed), target = aux.WatchUsedCard, operation = s.seize,
  })
end
