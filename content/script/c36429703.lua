-- Dovecote Landing Board
local s = GetID()

function s.isOwnXyz(m, _, p) return m:IsControler(p) and m:IsType(TYPE_XYZ) and aux.IsDovecote(m) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsRace(RACE_WIND_BEAST) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), desc = TEXT_ALWAYS_ASK, count = 1, key = 1,
  }, aux.Summons(aux.IsDovecote, LOCATION_DECK)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, filter = s.isOwnXyz, desc = 1, count = 1, key = 2,
  }, aux.Searches(function(card) return card:IsCode(23581825) end)))
end
