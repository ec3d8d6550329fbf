-- Ironronin Great Range of the Lost House
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DAMAGE, condition = function() return c:IsDefensePos() end, operation = function(_, p) Duel.Damage(1 - p, 1500) end,
  })
  local price = aux.SendCost(aux.AND(Card.IsFaceup, aux.IsIronronin), LOCATION_ONFIELD)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_REPLACES_DESTRUCTION, desc = TEXT_REPLACE_DESTRUCTION, condition = price.can, operation = price.act})
end
