-- A Row of Scarecrows
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON, possible = aux.HasZone,
    operation = function(_, p)
      aux.SummonTokens(p, id + 1, 4, POS_FACEUP_DEFENSE)
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
      aux.Forbid(p, EFFECT_CANNOT_NORMAL_SUMMON)
    end,
  })
end
