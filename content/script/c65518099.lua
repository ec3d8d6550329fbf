-- Starwright Master Joiner
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x1D6) and not card:IsCode(id) end

s.helper = aux.CanSummon(function(m) return m:IsSetCard(0x1D6) and m:IsLevelBelow(4) end)

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_PZONE, count = 1, cost = aux.PayLife(800)}, aux.Searches(s.filter)))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, range = LOCATION_MZONE, targetRange = {LOCATION_PZONE, 0}, filter = function(card) return card:IsSetCard(0x1D6) end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SPECIAL_SUMMONED, must = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = aux.WasSummonedBy(REASON_PENDULUM),
    possible = aux.Exists(s.helper, LOCATION_HAND | LOCATION_GRAVE),
    operation = function(_, p) aux.SummonFrom(p, s.helper, LOCATION_HAND | LOCATION_GRAVE) end,
  })
end
