-- Korvath, Who Comes Uninvited
local s = GetID()

local summon = aux.MaterialSummon{kind = REASON_FUSION, own = 0, other = LOCATION_MZONE, with = Effect.GetHandler}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    cost = aux.DiscardCost(), possible = summon.can, operation = summon.act,
  })
end
