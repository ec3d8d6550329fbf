-- Tidebell Ringer
local s, id = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, aux.FilterBoolFunction(Card.IsType, TYPE_EFFECT), 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, category = CATEGORY_SPECIAL_SUMMON,
    condition = function(e) return e:GetHandler():IsSummonType(REASON_LINK) end,
    possible = aux.CanSummonTokens(id + 1),
    operation = function(_, p) aux.SummonTokens(p, id + 1) end,
  })
end
