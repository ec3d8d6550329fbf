-- Sexton on Strike
local s = GetID()

local EVERYWHERE = LOCATION_DECK | LOCATION_HAND | LOCATION_ONFIELD | LOCATION_EXTRA | LOCATION_OVERLAY

function s.operation(_, p)
  Duel.RegisterEffect(Effect.Continuous{
    code = EFFECT_GOES_ELSEWHERE, value = LOCATION_REMOVED, targetRange = {EVERYWHERE, EVERYWHERE}, reset = {RESET_PHASE + PHASE_END, 2},
  }, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_GRAVE) == 0 end,
    cost = aux.SendSelf, operation = s.operation,
  })
end
