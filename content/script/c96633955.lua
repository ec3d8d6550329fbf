-- Edgeaura Reeve of the Cold Tarn
local s = GetID()

function s.gain() return 100 * Duel.CountCards(0, LOCATION_REMOVED, LOCATION_REMOVED) end
function s.loss() return -s.gain() end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  for _, code in ipairs {EFFECT_ADD_ATTACK, EFFECT_ADD_DEFENSE} do
    c:RegisterEffect(Effect.Continuous{code = code, value = s.gain})
    c:RegisterEffect(Effect.Continuous{code = code, value = s.loss, targetRange = {0, LOCATION_MZONE}})
  end
  aux.AddBanishInstead(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, any = true, count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE,
    possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_ONFIELD | LOCATION_GRAVE),
    operation = function(_, p) Duel.Banish(Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, 0, LOCATION_ONFIELD | LOCATION_GRAVE)) end,
  })
end
