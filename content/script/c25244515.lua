-- Gustmonk Novice with the Bellows
local s = GetID()

function s.isFighting(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WIND) and aux.FoeOf(m) ~= nil end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_DAMAGE_CALCULATING, range = LOCATION_HAND, damageStep = true, cost = aux.DiscardSelf,
  }, aux.Strengthens(s.isFighting, 1000, RESET_BATTLE)))
end
