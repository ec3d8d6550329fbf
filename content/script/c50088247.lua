-- Bogleap Plus-One
local s, id = GetID()

function s.isHost(m) return m:IsFaceup() and aux.IsBogleap(m) end
function s.isCopy(m) return m:IsCode(id) end

function s.initial_effect(c)
  aux.AddOwnWay(c, function(p) return Duel.Has(s.isHost, p, LOCATION_MZONE) end)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, operation = function(_, p) aux.SearchFirst(p, s.isCopy) end,
  }, aux.Searches(s.isCopy)))
end
