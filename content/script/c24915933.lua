-- Dragon of the Choir Loft
local s = GetID()

function s.isSinger(m) return m:IsLevel(4) and m:IsRace(RACE_SPELL_CASTER) end
function s.isCalled(m) return m:IsSetCard(0x145) or m:IsSetCard(0x164) end

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, s.isSinger, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT | ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, condition = aux.WasSummonedBy(REASON_FUSION),
  }, aux.SendsFromDeck(function(m) return m:IsLevelAbove(6) end, LOCATION_DECK | LOCATION_EXTRA)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE | LOCATION_GRAVE, desc = 1, count = 1, key = 2,
    filter = function(m, _, p) return m:IsSummonPlayer(1 - p) end,
    cost = aux.BanishSelf,
  }, aux.SummonsFromDecks(s.isCalled)))
end
