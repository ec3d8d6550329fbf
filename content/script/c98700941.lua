-- Japeling Fire-Eater
local s = GetID()

function s.isJapeling(m) return m:IsMonster() and m:IsSetCard(0x8D) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY})
  c:RegisterEffect(Effect.Trigger({event = EVENT_BATTLE_DAMAGE, canMiss = true, range = LOCATION_MZONE, condition = aux.HasHurt}, aux.Recovers(s.isJapeling)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_HAND, desc = 1, count = 1, key = 1, condition = function() return c:IsPreviousLocation(LOCATION_DECK | LOCATION_GRAVE) end,
  }, aux.SummonsItself()))
end
