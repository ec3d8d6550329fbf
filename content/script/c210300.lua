-- Falcryne Long Reply
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, condition = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 3 end,
    operation = function(_, p) aux.Change(c, EFFECT_ADD_ATTACK, 400 * #aux.Mill(p, 3):Filter(Card.IsSetCard, 0x19D)) end,
  })
end
