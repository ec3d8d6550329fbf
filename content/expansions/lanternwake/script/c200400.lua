-- Lanternwake Pilgrim
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BANISHED, any = true,
    operation = function(_, p) Duel.Recover(p, 300) end,
  })
end
