-- Fetterless Bull, Through the Gate
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(g) return g:Any(Card.IsRace, RACE_FIEND) end)
  c:EnableReviveLimit()
  aux.AddFetterlessLink(c, Effect.Quick, {times = TIMING_MAIN_PHASE_ENDS | TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED, condition = aux.InTheirMainPhase})
end
