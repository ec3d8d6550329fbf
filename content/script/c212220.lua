-- Who Goes There?
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_BANISH,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    cost = aux.BanishCost(function(m) return m:IsSetCard(0x1D5) and m:IsMonster() end, LOCATION_GRAVE),
    operation = function() Duel.Banish(Duel.GetAttacker()) end,
  })
end
