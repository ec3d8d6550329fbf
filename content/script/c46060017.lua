-- Quarter Chime
local s = GetID()

function s.isWeight(card) return card:IsFaceup() and card:IsSpell() end

function s.chime(_, p)
  if Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.isWeight, LOCATION_SZONE, 0)) > 0 then aux.SummonFrom(p, aux.IsSmallBeastclock, LOCATION_DECK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, operation = s.chime}, aux.Summons(aux.IsSmallBeastclock, LOCATION_DECK)))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsBeastclock})
end
