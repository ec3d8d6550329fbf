-- Calcurion Counterproof
local s = GetID()

function s.isCalcurion(c) return c:IsFaceup() and c:IsSetCard(0x1D1) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_HAND,
    condition = aux.Exists(s.isCalcurion, LOCATION_MZONE),
    target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
