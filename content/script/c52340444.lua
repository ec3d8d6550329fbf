-- Aerolance Decoy
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.HasEmptyMainZones}, aux.MakesToken(id + 1, POS_FACEUP_DEFENSE)))
end
