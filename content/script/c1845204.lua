-- Jump on While It Moves
local s = GetID()

function s.fits(m, _, p) return m:IsType(TYPE_FUSION) and m:IsLevelBelow(5) and m:IsCanBeSpecialSummoned(p, true) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, cost = aux.PayLife(1000), possible = aux.Exists(s.fits, LOCATION_EXTRA),
    operation = function(e, p)
      local rider = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.fits, LOCATION_EXTRA, 0, 1, 1, nil, e, p):First()
      if not rider or Duel.SpecialSummon(rider, p) == 0 then return end
      aux.Change(rider, EFFECT_CANNOT_ATTACK, 1, RESET_LEAVE)
      aux.AtEndPhase(rider, Duel.Destroy)
    end,
  })
end
