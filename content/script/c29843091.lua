-- Smoke Children
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON,
    condition = function(_, p) return Duel.CountFreeZones(1 - p, LOCATION_MZONE) >= 3 end,
    operation = function(_, p) aux.SummonTokens(1 - p, id + 1, 3, POS_FACEUP_DEFENSE) end,
  })
end
