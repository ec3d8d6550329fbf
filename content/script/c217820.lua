-- Where All Roads Give Up
local s = GetID()

function s.hasJustCome(m) return m:IsSpecialSummoned() and m:GetTurnID() == Duel.GetTurn() end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 3, 5, function(chosen) return chosen:Any(Card.IsLinkType, TYPE_LINK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE, condition = aux.WasSummonedBy(REASON_LINK),
    possible = aux.Exists(Card.IsAbleToRemove, LOCATION_GRAVE, LOCATION_GRAVE),
    operation = function(_, p) Duel.Banish(Duel.GetCards(p, LOCATION_GRAVE, LOCATION_GRAVE)) end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, filter = s.hasJustCome})
end
