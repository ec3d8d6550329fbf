-- Pallidrake Midwinter
local s = GetID()

function s.isDragon(m) return m:IsRace(RACE_DRAGON) end

function s.sendsAnother(first) return aux.SendsFromDeck(function(m) return s.isDragon(m) and not m:IsCode(first:GetCode()) end) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 9, 3)
  aux.AddXyzOverlay(c, function(m) return m:IsXyzCode(39030163) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_XYZ),
  }, aux.Then(aux.SendsFromDeck(s.isDragon), s.sendsAnother)))
end
