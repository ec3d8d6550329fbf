-- Spindrel Money Spider
local s, id = GetID()

function s.isKin(m) return m:IsSetCard(0x103) and m:IsMonster() and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY})
  c:RegisterEffect(Effect.Trigger({event = EVENT_BATTLE_DAMAGE, desc = 0, condition = aux.HasHurt}, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 1, condition = aux.CameFromField}, aux.Searches(s.isKin)))
end
