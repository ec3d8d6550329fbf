-- A Ladder against the Moon
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1D6) end)
function s.isStarwright(m) return m:IsSetCard(0x1D6) and m:IsType(TYPE_PENDULUM) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_SPECIAL_SUMMON, possible = aux.Exists(s.filter, LOCATION_HAND),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_HAND) end,
  })
  c:RegisterEffect(Effect.Ignition({
    desc = 1, range = LOCATION_GRAVE, count = 1, key = 2, condition = function(_, p) return Duel.CountCards(p, LOCATION_PZONE) == 0 end, cost = aux.BanishSelf,
  }, aux.Searches(s.isStarwright)))
end
