-- Girl with the Oilstone
local s = GetID()

function s.isCalled(m) return m:IsSetCard(0x16B) and m:IsMonster() end
function s.hasJustFallen(m) return m:IsType(TYPE_SYNCHRO) and m:GetTurnID() == Duel.GetTurn() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 3,
    condition = function(_, p) return Duel.CountCards(p, 0, LOCATION_MZONE) > Duel.CountCards(p, LOCATION_MZONE) end,
  })
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, cost = aux.TributeSelf,
  }, aux.Summons(s.isCalled, LOCATION_HAND | LOCATION_DECK)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2,
    condition = function(e, p) return e:GetEventValue() == PHASE_END and Duel.Has(s.hasJustFallen, p, LOCATION_GRAVE) end,
  }, aux.RecoversItself()))
end
