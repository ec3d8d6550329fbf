-- Galewisp Winter Peal
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_DAMAGE,
    target = aux.Target(function(m) return m:IsMonster() and m:IsSetCard(0x1E2) end, LOCATION_GRAVE, 0),
    operation = function(e, p) Duel.Damage(1 - p, 200 * e:GetTargets():Sum(Card.GetLevel)) end,
  })
end
