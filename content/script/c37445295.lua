-- Gloamrig Paper Hawk
local s, id = GetID()

function s.initial_effect(c)
  local revives = aux.Revives(function(m) return m:IsType(TYPE_FUSION) or (aux.IsGloamrig(m) and not m:IsCode(id)) end)
  revives.operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p, POS_FACEDOWN_DEFENSE) end
  aux.AddGloamrigFlip(c, revives, aux.SummonsItself(POS_FACEDOWN_DEFENSE))
end
