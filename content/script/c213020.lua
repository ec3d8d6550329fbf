-- Starwright Ladder-Holder
local s, id = GetID()

function s.isStarwright(m) return m:IsSetCard(0x1D6) and m:IsType(TYPE_PENDULUM) end
function s.waits(m) return m:IsFaceup() and s.isStarwright(m) and m:IsAbleToHand() end
function s.filter(m) return s.isStarwright(m) and not m:IsCode(id) end

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, category = CATEGORY_TO_HAND,
    condition = aux.Exists(function(m) return m:IsSetCard(0x1D6) end, LOCATION_PZONE), possible = aux.Exists(s.waits, LOCATION_EXTRA),
    operation = function(_, p) aux.Search(p, s.waits, LOCATION_EXTRA) end,
  })
  c:RegisterEffect(Effect.Trigger({desc = 1, event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Searches(s.filter)))
end
