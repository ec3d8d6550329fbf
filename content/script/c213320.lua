-- Starwright Trestle
local s = GetID()

function s.filter(m) return m:IsSetCard(0x1D6) and m:IsType(TYPE_PENDULUM) and (m:IsLocation(LOCATION_DECK) or m:IsFaceup()) and m:IsAbleToHand() end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkType(TYPE_PENDULUM) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, condition = aux.WasSummonedBy(REASON_LINK),
    possible = aux.Exists(s.filter, LOCATION_DECK | LOCATION_EXTRA),
    operation = function(_, p) aux.Search(p, s.filter, LOCATION_DECK | LOCATION_EXTRA) end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, must = true, count = 1,
    filter = function(m) return m:IsType(TYPE_PENDULUM) and m:IsPointedAtBy(c) end,
    operation = function(_, p) Duel.Recover(p, 500) end,
  })
end
