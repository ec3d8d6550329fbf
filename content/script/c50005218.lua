-- Aerolance Airfield
local s = GetID()

function s.isAerolance(card) return card:IsSetCard(0x115) end

function s.operation(e, p)
  if aux.Excavate(p, 3, s.isAerolance) then Duel.SendToGrave(e:GetTargets()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, target = aux.Target(nil, LOCATION_ONFIELD, 0), operation = s.operation}, aux.Excavates(3, s.isAerolance)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.AND(aux.CameFromField, aux.MovedByEffect),
  }, aux.Summons(aux.AND(Card.IsMonster, s.isAerolance), LOCATION_DECK)))
end
