-- A Grave of One's Own
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsSetCard(0x1D5) end,
    value = function() return 100 * Duel.CountCards(c:GetControler(), LOCATION_REMOVED) end,
  })
  local function isOwn(card, _, p) return card:IsPreviousLocation(LOCATION_GRAVE) and card:IsPreviousControler(p) end
  c:RegisterEffect(aux.EachTime(EVENT_BANISHED, isOwn, function(count, _, p) Duel.Recover(p, 200 * count) end))
end
