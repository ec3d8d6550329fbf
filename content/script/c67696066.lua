-- Clown Who Will Not Stay Down
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, also = CATEGORY_DAMAGE,
    operation = function(e, p) if aux.SummonSelf()(e, p) then Duel.Damage(p, 1000) end end,
  }, aux.SummonsItself()))
end
