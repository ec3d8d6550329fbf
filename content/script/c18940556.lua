-- Hay-Knife Widow
local s = GetID()

function s.initial_effect(c)
  aux.AddOwnWay(c, function(p) return Duel.CountCards(p, LOCATION_MZONE) == 0 and Duel.Has(Card.IsDefensePos, p, 0, LOCATION_MZONE) end)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, must = true, category = CATEGORY_DESTROY,
    condition = function() return Duel.GetAttackTarget() ~= nil and Duel.GetAttackTarget():IsDefensePos() end,
    operation = function() Duel.Destroy(Duel.GetAttackTarget()) end,
  })
end
