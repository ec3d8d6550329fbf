-- Cinderling Colossus in a Cage
local s = GetID()

function s.tributes(p) return Duel.Find(Card.IsReleasable, p, 0, LOCATION_MZONE) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_NORMAL_SUMMONED, range = LOCATION_HAND})
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, toOther = true, makesRoom = true,
    condition = function(e, p) return #s.tributes(p) >= 2 and e:HasZone(p, s.tributes(p)) end,
    cost = function(_, p)
      local chosen = Duel.SelectFrom(p, s.tributes(p), 2, 2, SELECT_RELEASE, true)
      if #chosen == 0 then return false end
      Duel.Release(chosen)
    end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, count = 1, category = CATEGORY_DAMAGE,
    condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function(_, p) Duel.Damage(p, 1000) end,
  })
end
