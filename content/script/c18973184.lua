-- Scorchveil Guest Book
local s = GetID()

function s.isOwnFusion(m, _, p) return m:IsSummonType(REASON_FUSION) and m:IsSummonPlayer(p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, filter = s.isOwnFusion, count = 1, key = 1}, aux.Searches(aux.IsKorvathMonster)))
end
