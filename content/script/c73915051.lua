-- A Row of Scarecrows
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON, possible = aux.HasZone,
    operation = function(_, p)
      local numbers = {}
      for n = math.min(4, Duel.CountFreeZones(p, LOCATION_MZONE)), 1, -1 do numbers[#numbers + 1] = n end
      if #numbers > 0 then aux.SummonTokens(p, id + 1, Duel.AnnounceNumber(p, table.unpack(numbers)), POS_FACEUP_DEFENSE) end
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
      aux.Forbid(p, EFFECT_CANNOT_NORMAL_SUMMON)
    end,
  })
end
