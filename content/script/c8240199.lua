-- Pearlcairn Egg-Counter
local s = GetID()

local hatching = aux.Summons(aux.IsGrownPallidrake, LOCATION_DECK)
s.hatches = hatching.possible

function s.isSmallTuner(m) return m:IsTuner() and m:IsLevel(1) and m:IsAttribute(ATTRIBUTE_LIGHT) and not m:IsCode(8240199) end
-- The dragon can come to the zone that the egg leaves.
function s.isEgg(m, e, p) return m:IsFaceup() and m:IsLevel(1) and not m:IsToken() and Duel.Suppose(m, LOCATION_GRAVE, s.hatches, e, p) end

function s.hatch(e, p)
  if Duel.SendToGrave(e:GetTargets()) > 0 then aux.SummonFrom(p, aux.IsGrownPallidrake, LOCATION_DECK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true, desc = 0}, aux.Searches(s.isSmallTuner)))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf,
    target = aux.Target(s.isEgg, LOCATION_MZONE, 0, 1, 1, SELECT_TO_GRAVE), possible = aux.TRUE, operation = s.hatch,
  }, hatching))
end
