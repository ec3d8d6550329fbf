-- Falcryne Forgewing
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  local function isWeaker(m)
    return m ~= c and m:IsFaceup() and m:IsSpecialSummoned() and m:IsType(TYPE_EFFECT) and m:GetAttack() <= c:GetAttack()
  end
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY | CATEGORY_DAMAGE, possible = aux.Exists(isWeaker, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(_, p) Duel.Damage(1 - p, 500 * Duel.Destroy(Duel.Find(isWeaker, p, LOCATION_MZONE, LOCATION_MZONE))) end,
  })
end
