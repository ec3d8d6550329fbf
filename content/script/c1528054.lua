-- Xerunet Sundial
local s = GetID()

function s.isStatue(card) return card:IsSetCard(0x2B1) and card:IsTrap() and card:IsType(TYPE_CONTINUOUS) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) and not m:IsType(TYPE_FUSION | TYPE_SYNCHRO | TYPE_XYZ) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL, filter = aux.IsSummonedThisTurn})
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), desc = 0, count = 1, key = 1,
  }, aux.SetsFromDeck(s.isStatue)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, filter = function(m, _, p) return m:IsTrap() and m:IsControler(p) end, desc = 1, count = 1, key = 2,
  }, aux.Destroys(aux.IsInBackRow, 0, LOCATION_SZONE)))
end
