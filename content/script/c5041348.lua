-- Ice-Eater under the Tarn
local s = GetID()

function s.isInReach(m) return m:IsMonster() and m:IsLocation(LOCATION_MZONE | LOCATION_GRAVE) and m:IsAbleToRemove() end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, count = 1, key = 1, category = CATEGORY_BANISH, condition = aux.AnswersOpponent(s.isInReach),
    target = aux.WatchUsedCard, operation = function(e) Duel.Banish(aux.GetUsedCard(e)) end,
  })
end
