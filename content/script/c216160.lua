-- Seven Years of Luck
local s = GetID()

function s.isBroken(card) return card:IsReason(REASON_EFFECT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(aux.EachTime(EVENT_DESTROYED, s.isBroken, function(count, _, p) Duel.Recover(p, 200 * count) end))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, targetRange = {LOCATION_ONFIELD, 0},
    filter = function(card) return card ~= c and card:IsFaceup() and card:IsSetCard(0x1DA) end,
    condition = function() return c:IsDestructable() end, operation = function() Duel.Destroy(c) end,
  })
end
