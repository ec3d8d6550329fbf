-- A Row of Scarecrows
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON, possible = aux.CanSummonTokens(id + 1),
    operation = function(_, p)
      aux.SummonTokens(p, id + 1, 4, POS_FACEUP_DEFENSE, true)
      for _, way in ipairs {EFFECT_CANNOT_SPECIAL_SUMMON, EFFECT_CANNOT_NORMAL_SUMMON, EFFECT_CANNOT_FLIP_SUMMON} do aux.Forbid(p, way) end
    end,
  })
end
