-- Thornvow Bride
local s, id = GetID()

function s.isWidow(m) return m:IsCode(4779091) end

function s.upkeep(e, p)
  if not e:IsRelated(e:GetHandler()) then return end
  local tribute = aux.TributeCost()
  if tribute.can(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then tribute.act(e, p) else Duel.Destroy(e:GetHandler()) end
end

function s.initial_effect(c)
  aux.AddThorns(c)
  c:RegisterEffect(Effect.Trigger{event = EVENT_PHASE_BEGINS, must = true, category = CATEGORY_DESTROY, condition = aux.OwnPhase(PHASE_END), operation = s.upkeep})
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 1}, aux.Summons(s.isWidow, LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE)))
end
