-- Calcurion Counterproof
local s, id = GetID()

function s.isCalcurion(c) return c:IsFaceup() and c:IsSetCard(0x1D1) end

function s.operation(_, p)
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, reset = RESET_PHASE + PHASE_END}, p)
  if not Duel.Has(s.isCalcurion, p, LOCATION_MZONE) or not Duel.Has(aux.CanBeReached, p, 0, LOCATION_ONFIELD) then return end
  if Duel.SelectYesNo(p, aux.Stringid(id, 0)) then Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_TO_HAND, operation = s.operation})
end
