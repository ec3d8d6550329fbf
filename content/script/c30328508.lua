-- Gloamrig Tin Lizard
local s, id = GetID()

function s.isOther(m) return m:IsMonster() and aux.IsGloamrig(m) and not m:IsCode(id) end

function s.shed(_, p)
  if aux.SendFromDeck(p, s.isOther) and Duel.Has(aux.AND(Card.IsSpell, aux.IsGloamrig), p, LOCATION_GRAVE) then
    aux.SendFromDeck(p, aux.AND(Card.IsTrap, aux.IsGloamrig))
  end
end

function s.initial_effect(c)
  local sends = aux.SendsFromDeck(s.isOther)
  sends.operation = s.shed
  aux.AddGloamrigFlip(c, aux.Destroys(nil, 0, LOCATION_MZONE), sends)
end
