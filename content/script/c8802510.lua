-- Landlady of the Lamp House
local s = GetID()

function s.isPsychic(m) return m:IsRace(RACE_PSYCHO) end
function s.hasGoneOut(m, _, p) return m:IsFaceup() and s.isPsychic(m) and m:IsPreviousLocation(LOCATION_MZONE) and m:IsPreviousControler(p) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return not m:IsToken() end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    count = 1, key = 1, condition = aux.AnswersOpponent(aux.IsMonsterEffect), cost = aux.DiscardCost(s.isPsychic),
  }, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, range = LOCATION_MZONE, desc = 1, count = 1, key = 2, filter = s.hasGoneOut}, aux.Draws(1)))
end
