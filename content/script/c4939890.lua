-- Gloamrig Besom Hedgehog
local s, id = GetID()

function s.isOther(m) return m:IsMonster() and aux.IsGloamrig(m) and not m:IsCode(id) end

function s.initial_effect(c)
  aux.AddGloamrigFlip(c, aux.Searches(aux.AND(aux.IsGloamrig, aux.NOT(Card.IsMonster))), aux.Searches(s.isOther))
end
