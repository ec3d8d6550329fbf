-- Lanternwake Pilgrim
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(aux.EachTime(EVENT_BANISHED, aux.TRUE, function(count, _, p) Duel.Recover(p, 300 * count) end))
end
