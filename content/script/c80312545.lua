-- Lych Gate, Left Ajar
local s = GetID()

function s.isGuest(m) return aux.IsHarmlessFiend(m) and m:IsLevel(2, 3) end
function s.isLevel10(m) return m:IsFaceup() and m:IsLevel(10) end
function s.isBanns(card) return card:IsSetCard(0x205) and card:IsSpell() and card:IsType(TYPE_CONTINUOUS) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1}, aux.Searches(s.isGuest)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2, condition = aux.Exists(s.isLevel10, LOCATION_MZONE)}, aux.Recovers(s.isBanns)))
  c:RegisterEffect(Effect.Ignition({desc = 2, count = 1, key = 3, cost = aux.DiscardCost()}, aux.Revives(aux.IsHarmlessFiend)))
end
