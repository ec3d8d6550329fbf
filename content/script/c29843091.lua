-- Smoke Children
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON,
    condition = function(_, p) return Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 end,
    operation = function(_, p) aux.SummonTokens(p, id + 1, 2, POS_FACEUP_DEFENSE) end,
  })
end
