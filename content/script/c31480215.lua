-- Reed Pipe on a Kite String
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_USED_AS_MATERIAL, must = true, condition = function() return c:IsReason(REASON_SYNCHRO) end,
  }, aux.MakesToken(44097051)))
end
