-- Amber Rubbed on Wool
local s, id = GetID()

local SUMMONED = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = SUMMONED, count = 1, key = 1}, aux.SendsFromDeck(aux.IsThunderOrDragon)))
  c:RegisterEffect(Effect.Watcher{
    event = SUMMONED, filter = function(m) return m ~= c and m:IsFaceup() and aux.IsThunder(m) end, count = 1, key = 2,
    operation = function(_, p) aux.SummonTokens(p, id + 1) end,
  })
end
