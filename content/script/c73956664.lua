-- Weepwater Chief Mourner
local s, id = GetID()

function s.isOther(m) return aux.IsWeepwaterMonster(m) and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.SendsFromDeck(s.isOther)))
  aux.AddWeepwaterTrigger(c, {
    possible = aux.AND(aux.CanSummonSelf, aux.Exists(aux.IsWeepwater, LOCATION_HAND)),
    operation = function(e, p)
      if aux.SummonSelf()(e, p) then Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, aux.IsWeepwater, LOCATION_HAND, 0)) end
    end,
  }, aux.SummonsItself())
end
