-- Evenfall by Registered Post
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  local answeredIn
  c:RegisterEffect(Effect.Quick({
    desc = 0, range = LOCATION_MZONE, cost = aux.Both(aux.TributeSelf, {act = function() answeredIn = Duel.GetTurn() end}),
  }, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({
    desc = 1, event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE,
    condition = function(e) return e:GetEventValue() == PHASE_END and answeredIn == Duel.GetTurn() end,
    possible = function(_, p) return c:IsCanBeSpecialSummoned(p, true) end,
  }, aux.SummonsItself()))
end
