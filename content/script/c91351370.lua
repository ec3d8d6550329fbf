-- The Rookery Elms
local s = GetID()

function s.isOwn(m, _, p) return aux.IsDuskplume(m) and m:IsControler(p) end
function s.isSmall(m) return aux.IsDuskplume(m) and m:IsLevelBelow(3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 1})
  c:RegisterEffect(Effect.Trigger({desc = 0, event = EVENT_NORMAL_SUMMONED, filter = s.isOwn, count = 1}, aux.Searches(s.isSmall)))
end
