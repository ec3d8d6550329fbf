-- A Saucer of Milk Left Out
local s = GetID()

function s.isOwnSpirit(m, _, p) return m:IsSetCard(0x271) and m:IsControler(p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 200, targetRange = {LOCATION_MZONE, 0}})
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, filter = s.isOwnSpirit, count = 1, key = 1}, aux.Draws(1)))
end
