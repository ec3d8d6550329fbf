-- Old Friends Who Do Not Speak
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionAttribute(ATTRIBUTE_LIGHT) end, function(m) return m:IsFusionAttribute(ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED}, aux.SendsFromDeck(function(card) return card:IsSetCard(0x9D) end)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, desc = 1, must = true, category = CATEGORY_TO_GRAVE,
    condition = function() return aux.FoeOf(c) ~= nil and aux.FoeOf(c):IsSpecialSummoned() end,
    operation = function() Duel.SendToGrave(aux.FoeOf(c)) end,
  })
end
