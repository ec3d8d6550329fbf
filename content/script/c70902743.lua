-- Hearthback, Dragon of the Last Supper Bell
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATED, must = true, category = CATEGORY_DESTROY,
    condition = function() return Duel.GetAttackTarget() ~= nil and Duel.GetAttackTarget():IsDefensePos() end,
    operation = function(_, p) Duel.Destroy(Duel.Find(Card.IsDefensePos, p, 0, LOCATION_MZONE)) end,
  })
end
