-- Gloamrig Change of Scene
local s = GetID()

function s.operation(_, p)
  if not aux.SendFromDeck(p, aux.IsGloamrig) then return end
  Duel.ChangePosition(Duel.Find(aux.AND(Card.IsFacedown, aux.IsGloamrig), p, LOCATION_MZONE), POS_FACEUP_DEFENSE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({operation = s.operation}, aux.SendsFromDeck(aux.IsGloamrig)))
end
