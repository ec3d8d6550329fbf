-- Tessel Border
local s = GetID()

function s.isOutnumbered(_, p) return Duel.CountCards(p, 0, LOCATION_MZONE) > Duel.CountCards(p, LOCATION_MZONE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = s.isOutnumbered})
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.MakesToken(70950699, POS_FACEUP_DEFENSE)))
end
