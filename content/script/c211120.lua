-- Thornwick in the Lane
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, must = true, category = CATEGORY_SPECIAL_SUMMON, operation = function(_, p) aux.SummonTokens(p, 211021, 2) end,
  })
end
